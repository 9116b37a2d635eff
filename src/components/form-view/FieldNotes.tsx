import CircleAlert from 'lucide-react-native/icons/circle-alert'
import Info from 'lucide-react-native/icons/info'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {ErrorRegion} from './ErrorRegion'
import {useNoteInSight} from './note-in-sight'

export interface FieldNotesProps {
  error?: string
  /** An error that goes with the first letter: what stands beneath stays in its place. */
  keepsRoomFor?: string
  errorLinkText?: string
  errorLinkAction?: () => void
  info?: string
  infoLinkText?: string
  infoLinkAction?: () => void
}

interface NoteProps {
  text: string
  linkText?: string
  onLinkPress?: () => void
  isError?: boolean
  testID?: string
}

const Note = ({text, linkText, onLinkPress, isError, testID}: NoteProps) => {
  const icon = isError ? CircleAlert : Info
  return (
    <View style={styles.note} {...(testID && zuvoTestId(testID))}>
      <Icon
        of={icon}
        aria-hidden
        size={18}
        color={isError ? RedStrong : GraphiteGrey}
        style={styles.icon}
      />
      <SensitiveText style={[styles.text, isError && styles.error]}>
        {text}
        {linkText && onLinkPress && ' '}
        {linkText && onLinkPress && (
          <SensitiveText style={styles.link} onPress={onLinkPress}>
            {linkText}
          </SensitiveText>
        )}
      </SensitiveText>
    </View>
  )
}

/** What a field has to say: first what is wrong, then what helps. */
export const FieldNotes = ({
  id,
  errorTestID,
  error,
  keepsRoomFor,
  errorLinkText,
  errorLinkAction,
  info,
  infoLinkText,
  infoLinkAction,
}: FieldNotesProps & {id?: string; errorTestID?: string}) => (
  <View ref={useNoteInSight(!!error)} id={id}>
    <ErrorRegion>
      {!!error && (
        <Note
          isError
          text={error}
          linkText={errorLinkText}
          onLinkPress={errorLinkAction}
          testID={errorTestID}
        />
      )}
    </ErrorRegion>
    {!error && !!keepsRoomFor && (
      <View aria-hidden style={styles.unseen}>
        <Note isError text={keepsRoomFor} />
      </View>
    )}
    {!!info && <Note text={info} linkText={infoLinkText} onLinkPress={infoLinkAction} />}
  </View>
)

const styles = StyleSheet.create({
  note: {flexDirection: 'row', gap: 8, marginTop: 8},
  /** In browsers, what is only transparent can still be marked and copied. */
  unseen: {opacity: 0, visibility: 'hidden'},
  icon: {marginTop: 1},
  text: {flex: 1, minWidth: 0, ...NoteText, color: GraphiteGrey},
  error: {fontFamily: 'opensans-semibold', color: RedStrong},
  link: {textDecorationLine: 'underline'},
})

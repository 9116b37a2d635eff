import X from 'lucide-react-native/icons/x'
import {View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {DravonelBlack} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {PhonesTopBar} from './call-measures'

const texts = {
  microphone: 'VIDEO_CALL_MICROPHONE_MISSING',
  camera: 'VIDEO_CALL_CAMERA_MISSING',
  browser: 'BANNER_SUPPORTED_BROWSERS',
} as const
type CallNote = keyof typeof texts

// On iPhones Chrome calls itself CriOS.
const isRecommended = !isWeb || /Chrome|CriOS/.test(navigator.userAgent)
export const firstNotes: CallNote[] = isRecommended ? [] : ['browser']

interface Props {
  notes: CallNote[]
  onClose: (note: CallNote) => void
}

/** What may stand in the way of a good call, until somebody closes it. The call makes room: nothing of it is covered. */
export function CallNotes({notes, onClose}: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  // Another browser can wait until there is something to see and hear.
  const shown = notes.length > 1 ? notes.filter(note => note !== 'browser') : notes
  return (
    // Always there: screen readers announce what is put into such a region, not the region itself.
    <View aria-live="polite" style={shown.length > 0 && styles.list}>
      {shown.map(note => (
        <View key={note} dataSet={{lines: 'even'}} style={styles.note}>
          <SensitiveText style={styles.text}>{translate(texts[note])}</SensitiveText>
          <Touchable
            aria-label={translate('GENERIC_CLOSE')}
            onPress={() => onClose(note)}
            style={styles.close}
          >
            <Icon of={X} size={20} color={DravonelBlack} />
          </Touchable>
        </View>
      ))}
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  list: {gap: 1, paddingTop: PhonesTopBar},
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingLeft: 16,
    backgroundColor: theme.AttentionColor,
  },
  text: {flexShrink: 1, paddingVertical: 8, ...NoteText, color: DravonelBlack},
  close: {width: 44, height: 44, alignItems: 'center', justifyContent: 'center'},
}))

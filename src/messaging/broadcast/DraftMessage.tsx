/*
 * Draws the second step of a broadcast: the names of the recipients, a banner for a failed sending
 * and a text field that fills the rest of the page. It keeps no state of its own.
 * `useDraftMessage` joins the recipients in the store with the form in the `Broadcast` context, so
 * a provider of that context has to stand above this screen. What is typed goes out through
 * `onChangeText` and comes back as `text`, and the header's button and the field's key handler
 * share one `send`.
 */
import {StyleSheet, View} from 'react-native'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {sendOnCtrlEnter} from '@/components/composer/send-on-enter'
import {BareInput} from '@/components/form-view/BareInput'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {Banners} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, LightGrey, LightGrey2} from '@/core/theme/colors'
import {PageColumn, SideMargin} from '@/core/theme/sizes'
import {BodyText, NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {failureBanner} from './useBroadcast'
import {useDraftMessage} from './useDraftMessage'

/** Writes the message, under the names of those who get it. */
export function DraftMessage({navigation}: ScreenProps) {
  const translate = useTranslate()
  // While `loading` is true, both the field and the header's button are locked, so the text can't
  // change under a message that is on its way.
  const {text, loading, recipients, onChangeText, send} = useDraftMessage()
  // Used twice: the placeholder vanishes with the first letter, while the `aria-label` goes on
  // naming the field.
  const placeholder = translate('BROADCAST_TEXT_INPUT_PLACEHOLDER')

  return (
    <AboveKeyboard style={styles.screen}>
      <Header
        title={translate('BROADCAST_MESSAGE')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
        rightTitle={translate('GENERIC_SEND')}
        rightDisabled={!text || loading}
        rightOnPress={send}
      />
      <View style={styles.column}>
        <LoadingModal loading={loading} />
        <View style={styles.recipients}>
          <SensitiveText numberOfLines={2} style={styles.names}>
            {recipients}
          </SensitiveText>
        </View>
        {/* Above the text, which one wants to read again. */}
        <Banners items={[failureBanner]} />
        <BareInput
          {...sendOnCtrlEnter(send)}
          multiline
          autoFocus
          value={text}
          onChangeText={onChangeText}
          editable={!loading}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={GraphiteGrey}
          style={styles.field}
        />
      </View>
    </AboveKeyboard>
  )
}

/**
 * `flex: 1` has to run from `screen` through `column` to `field`, or the field shrinks to its
 * `minHeight`. `color` follows the spread text styles in order to win over a colour of theirs.
 */
const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
  recipients: {
    paddingVertical: 12,
    paddingHorizontal: SideMargin,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  names: {...NoteText, color: GraphiteGrey},
  /** The whole page takes the press and the text. */
  field: {
    flex: 1,
    minHeight: 120,
    paddingVertical: 20,
    paddingHorizontal: SideMargin,
    ...BodyText,
    color: DravonelBlack,
    textAlignVertical: 'top',
  },
})

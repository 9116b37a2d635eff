/*
 * Draws an attachment as a row with an icon, its name and its kind, and opens it when pressed. A
 * message is either being sent, failed or ready, and that state picks the icon and decides whether
 * the row can be pressed. A press goes to openAttachment, directly or by way of a consent dialog,
 * and a failure there ends as a system message in the store.
 */
import CircleAlert from 'lucide-react-native/icons/circle-alert'
import File from 'lucide-react-native/icons/file'
import FileText from 'lucide-react-native/icons/file-text'
import FileType from 'lucide-react-native/icons/file-type'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {PressArea} from '@/components/controls/PressArea'
import {Spinner} from '@/components/loading/Spinner'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {SensitiveText} from '@/components/SensitiveText'
import {SYSTEM_MESSAGE_FILE_OPEN_ERROR} from '@/core/settings/system-message-keys'
import {toMimeType} from '@/core/text/mime-type'
import {
  DravonelBlack,
  DravonelWhite,
  GraphiteGrey,
  LightGrey2,
  MiddleGrey2,
  RedStrong,
} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {RowTitle, SmallText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {showSystemMessage} from '@/state/system-message'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle} from '../bubble-style'
import {toShownName} from './file-address'
import {openAttachment} from './open-attachment'

/**
 * Looked up by MIME type. The record's type promises a value for every string, but a type such as
 * application/zip gives undefined, so the code below falls back to the plain file icon and the
 * text for other types.
 */
const kinds: Record<string, {type: string; icon: IconShape}> = {
  'application/pdf': {type: 'PDF', icon: FileText},
  'text/plain': {type: 'TXT', icon: FileType},
}

/** A file by its name. A press opens it; professionals confirm first, when it is a patient's conversation. */
export function FileBubble({message, isFirstPerson, currentContact}: BubbleProps) {
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const dispatch = useDispatch()
  const {PrimaryColor} = useTheme()
  const {attachment, failed} = message
  // Must stay below the hooks: React needs the same hooks in the same order on every render, even
  // if the attachment comes or goes.
  if (!attachment) return null
  // The cleaned name is used in the question as well as in the bubble, so a person confirms the
  // same name that they pressed.
  const name = toShownName(attachment)
  const kind = kinds[toMimeType(attachment.type)]
  // An attachment without an id is on its way, unless the message has failed. So no id and no
  // failure gives the spinner, no id and a failure gives the red sign, and an id without a failure
  // gives the icon of its kind.
  const isSending = !attachment.attachmentId && !failed

  // On the web openAttachment opens its window before it first waits, so this has to run within
  // the press. An await before the call would let the browser block the window. The catch also
  // covers a blocked window and a token that couldn't be had.
  const open = () =>
    openAttachment(message).catch(() =>
      dispatch(showSystemMessage(SYSTEM_MESSAGE_FILE_OPEN_ERROR, {type: 'PDF'})),
    )

  // Passes open itself as onConfirm, so the press on the confirming button is the one that opens
  // the window.
  const askAndOpen = () =>
    askConsent({
      title: translate('FILE_CONSENT_TITLE'),
      message: translate('FILE_CONSENT_MESSAGE_ALERT', {filename: name}),
      confirmText: translate('GENERIC_CONFIRM'),
      onConfirm: open,
    })

  return (
    <PressArea
      // A press on one that failed sends it again: the whole message is a button then.
      role={failed ? undefined : 'button'}
      disabled={isSending || failed}
      onPress={currentContact?.lastName ? askAndOpen : open}
      style={[styles.file, isFirstPerson ? BubbleStyle.own : BubbleStyle.other]}
    >
      <View style={styles.icon}>
        {isSending && <Spinner size="small" color={MiddleGrey2} />}
        {failed && <Icon of={CircleAlert} aria-hidden size={28} color={RedStrong} />}
        {!isSending && !failed && (
          <Icon
            of={kind?.icon ?? File}
            aria-hidden
            size={28}
            color={readableOnWhite(PrimaryColor)}
          />
        )}
      </View>
      <View style={styles.words}>
        <SensitiveText numberOfLines={3} style={styles.name}>
          {name}
        </SensitiveText>
        <SensitiveText style={styles.kind}>
          {kind ? translate('FILE_OF_TYPE', kind) : translate('FILE_OF_OTHER_TYPE')}
        </SensitiveText>
      </View>
    </PressArea>
  )
}

/**
 * The box for the icon is 28 by 28, as large as the icons, so the name doesn't move when the
 * spinner gives way to one. The words may shrink, which lets a long name wrap within the bubble
 * instead of pushing it wider.
 */
const styles = StyleSheet.create({
  file: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    maxWidth: '100%',
    paddingVertical: 12,
    paddingLeft: 14,
    paddingRight: 18,
    borderWidth: 1,
    borderColor: LightGrey2,
    borderRadius: 20,
    backgroundColor: DravonelWhite,
  },
  icon: {alignItems: 'center', justifyContent: 'center', width: 28, height: 28},
  words: {flexShrink: 1},
  name: {...RowTitle, color: DravonelBlack},
  kind: {...SmallText, color: GraphiteGrey},
})

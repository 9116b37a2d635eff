import Check from 'lucide-react-native/icons/check'
import CheckCheck from 'lucide-react-native/icons/check-check'
import {type ReactNode, useRef} from 'react'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SensitiveText} from '@/components/SensitiveText'
import {isWeb} from '@/core/device/platform'
import {formatToFullName} from '@/core/text/person-names'
import {DravonelBlack, LightGrey, RedStrong} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import type {BubbleProps} from '../bubble-props'
import {BubbleStyle, useBubbleColours} from '../bubble-style'
import {getMessageTypeByMeta} from '../message-type'
import {MessageButton} from './MessageButton'
import {useConfirmation} from './useConfirmation'

/** Whether something about its confirmation is joined to the bubble. */
export const hasReadReceipt = ({failed, type, meta}: Message) =>
  !failed && Boolean(type === 'READ_RECEIPT_CONFIRMATION' || meta?.readReceipt)

interface Props extends BubbleProps {
  children: ReactNode
}

/** A bubble and, below it, the request to confirm that its message was read, or that it was confirmed. */
export function ReadReceipt({children, ...bubble}: Props) {
  if (!hasReadReceipt(bubble.message)) return children
  const isConfirmation = bubble.message.type === 'READ_RECEIPT_CONFIRMATION'
  const isAsked = !bubble.isFirstPerson && !isConfirmation
  return (
    <View>
      {children}
      {isAsked ? <Request {...bubble} /> : <Outcome {...bubble} />}
    </View>
  )
}

/** What the author sees, and everybody under the patient's confirmation. */
function Outcome({message, isFirstPerson, isFirstPersonAndColleague}: BubbleProps) {
  const translate = useTranslate()
  const onBubble = useBubbleColours({isFirstPerson, isFirstPersonAndColleague})
  const isExtended = ['article', 'template'].includes(getMessageTypeByMeta(message).messageType)
  const isPale = !isFirstPerson || (isExtended && !isFirstPersonAndColleague)
  const {backgroundColor, color} = isPale
    ? {backgroundColor: LightGrey, color: DravonelBlack}
    : onBubble

  const {readReceipt, readReceiptIndividualFirstName, readReceiptIndividualLastName} =
    message.meta ?? {}
  const isConfirmed = readReceipt !== 'requested'
  const confirmed = isFirstPerson
    ? translate('READ_RECEIPT_FIRST_CONFIRMED')
    : translate('READ_RECEIPT_FIRST_CONFIRMED_BY', {
        fullName: formatToFullName(readReceiptIndividualFirstName, readReceiptIndividualLastName),
      })
  return (
    <View style={[BubbleStyle.joinedBelow, styles.outcome, {backgroundColor}]}>
      {isConfirmed && (
        <Icon of={CheckCheck} aria-hidden style={BubbleStyle.icon} size={18} color={color} />
      )}
      <SensitiveText style={[styles.text, {color}]}>
        {isConfirmed ? confirmed : translate('READ_RECEIPT_FIRST_CONFIRMATION')}
      </SensitiveText>
    </View>
  )
}

/** What the patient is asked. */
function Request({message}: BubbleProps) {
  const translate = useTranslate()
  const {isConfirmed, hasFailed, confirm} = useConfirmation(message)
  const place = useRef<View>(null)

  const onConfirm = () => {
    // The pressed button goes. Should the confirmation fail, it comes back here.
    if (isWeb) (place.current as HTMLElement | null)?.focus({preventScroll: true})
    confirm()
  }

  // Only the patient can confirm, whatever a message says.
  if (!sessionHolder.isIndividual()) return null
  return (
    <View
      ref={place}
      tabIndex={-1}
      aria-live="polite"
      style={[BubbleStyle.joinedBelow, styles.request]}
    >
      <SensitiveText style={[styles.text, hasFailed && styles.failed]}>
        {translate(hasFailed ? 'GENERIC_ERROR_TRY_AGAIN' : 'READ_RECEIPT_SECOND_CONFIRMATION')}
      </SensitiveText>
      {isConfirmed ? (
        <MessageButton
          title={translate('READ_RECEIPT_BUTTON_CONFIRMED')}
          icon={<Icon of={Check} aria-hidden size={18} />}
        />
      ) : (
        <MessageButton title={translate('READ_RECEIPT_BUTTON_CONFIRMATION')} onPress={onConfirm} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  outcome: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
  request: {gap: 8, backgroundColor: LightGrey},
  text: {
    flexShrink: 1,
    fontFamily: 'opensans-italic',
    fontSize: 15,
    lineHeight: 21,
    color: DravonelBlack,
  },
  failed: {color: RedStrong},
})

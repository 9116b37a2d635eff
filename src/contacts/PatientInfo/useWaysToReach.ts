/*
 * Turns a contact's number and addresses into press handlers. Each one ends in copy or in opening
 * a link, and both run inside an attempt with the same error key. The personal number is copied on
 * every platform, while phone and email go through offer, which picks between copying at once and
 * an action sheet.
 */
import {Linking} from 'react-native'
import {useDispatch} from 'react-redux'

import {useActionSheet} from '@/components/overlays/useActionSheet'
import {useAttempt} from '@/components/overlays/useAttempt'
import {isWeb} from '@/core/device/platform'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {
  SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED,
  SYSTEM_MESSAGE_NIN_COPIED,
  SYSTEM_MESSAGE_PATIENT_INFO_ERROR,
  SYSTEM_MESSAGE_PHONE_NUMBER_COPIED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {aboutPatient, showSystemMessage} from '@/state/system-message'

/** Browsers copy what is pressed; phones offer to call or write, too. */
export const useWaysToReach = ({id, nin = '', phoneNumber, email = ''}: Contact) => {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const showActionSheet = useActionSheet()
  const attempt = useAttempt({individualId: id})

  const copy = (text: string, copiedKey: string) =>
    attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, async () => {
      // Awaited first, so a failed write never reports that something was copied.
      await writeToClipboard(text)
      dispatch(showSystemMessage(aboutPatient(copiedKey, id)))
    })

  const offer = (text: string, copiedKey: string, options: string[], link: string) => {
    if (isWeb) return copy(text, copiedKey)
    // The index follows the order of options, so callers must put copying first and the link
    // second. Cancel is appended last: with two options it has index 2, which matches neither test
    // and does nothing.
    showActionSheet({options: [...options, translate('GENERIC_CANCEL')]}, index => {
      if (index === 0) copy(text, copiedKey)
      if (index === 1) attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, () => Linking.openURL(link))
    })
  }

  return {
    onCopyNin: () => copy(nin, SYSTEM_MESSAGE_NIN_COPIED),
    // The link keeps only digits and plus signs: '070-12 34' becomes 'tel:0701234'. The text that
    // is copied keeps its spaces and dashes.
    onPhoneNumberPressed: () =>
      offer(
        phoneNumber,
        SYSTEM_MESSAGE_PHONE_NUMBER_COPIED,
        [
          translate('CONTACT_INFO_COPY_PHONE_NUMBER_OPTION'),
          translate('CONTACT_INFO_CALL_PHONE_NUMBER_OPTION', {phoneNumber}),
        ],
        `tel:${phoneNumber.replace(/[^+\d]/g, '')}`,
      ),
    // Encoded so that characters such as ? and & can't start the header fields of a mailto link. A
    // plus sign becomes %2B.
    onEmailAddressPressed: () =>
      offer(
        email,
        SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED,
        [
          translate('CONTACT_INFO_COPY_EMAIL_ADDRESS_OPTION'),
          translate('CONTACT_INFO_CALL_EMAIL_ADDRESS_OPTION', {email}),
        ],
        `mailto:${encodeURIComponent(email)}`,
      ),
  }
}

/*
 * Shows a row each for the patient's NIN, phone number and email, leaving out those that are
 * missing or empty. The rows only display; useWaysToReach gets the whole contact and supplies what
 * a press does.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import Copy from 'lucide-react-native/icons/copy'
import IdCard from 'lucide-react-native/icons/id-card'
import Mail from 'lucide-react-native/icons/mail'
import Phone from 'lucide-react-native/icons/phone'

import {isWeb} from '@/core/device/platform'
import {formatFullNin} from '@/core/text/nin'
import {useTranslate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import {InfoRow} from './InfoRow'
import {useWaysToReach} from './useWaysToReach'

/**
 * For phone number and email only: the copy icon in a browser, a chevron on phones. The NIN row
 * has the copy icon on both.
 */
const endIcon = isWeb ? Copy : ChevronRight

/** The patient's numbers and address, as far as they are known. */
export function WaysToReach({contact}: {contact: Contact}) {
  const translate = useTranslate()
  const {onCopyNin, onPhoneNumberPressed, onEmailAddressPressed} = useWaysToReach(contact)
  // The double negation below makes an empty string false. Otherwise the string itself would
  // become a child outside a text element, which React Native may refuse.
  const {nin, phoneNumber, email} = contact
  return (
    <>
      {!!nin && (
        <InfoRow
          icon={IdCard}
          label={translate('ADD_PATIENT_ROW_TITLE_NIN')}
          text={formatFullNin(nin)}
          endIcon={Copy}
          onPress={onCopyNin}
        />
      )}
      {!!phoneNumber && (
        <InfoRow
          icon={Phone}
          label={translate('ADD_PATIENT_ROW_TITLE_PHONE_NUMBER')}
          text={phoneNumber}
          endIcon={endIcon}
          onPress={onPhoneNumberPressed}
        />
      )}
      {!!email && (
        <InfoRow
          icon={Mail}
          label={translate('ADD_PATIENT_ROW_TITLE_EMAIL')}
          text={email}
          endIcon={endIcon}
          onPress={onEmailAddressPressed}
        />
      )}
    </>
  )
}

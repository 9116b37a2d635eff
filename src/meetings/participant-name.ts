import {formatToFullName} from '@/core/text/person-names'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import type {Contact} from '@/state/records/contact'

/** Guests typed in by phone number need no name. */
export const participantName = ({firstName, lastName, phoneNumber}: Contact) =>
  formatToFullName(firstName, lastName, formatPhoneNumber(phoneNumber))

import type {Person} from '@/backend/meetings/appointment'
import {formatToFullName} from '@/core/text/person-names'
import {formatPhoneNumber} from '@/core/text/phone-numbers'

/** Guests typed in by phone number need no name. */
export const participantName = ({firstName, lastName, phoneNumber}: Person) =>
  formatToFullName(firstName, lastName, formatPhoneNumber(phoneNumber))

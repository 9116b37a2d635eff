import {newUuid} from '@/core/device/new-uuid'
import {getCallingCodeFromCountryCode, normalizePhoneNumber} from '@/core/text/phone-numbers'
import type {Contact} from '@/state/records/contact'
import {LOCAL_CONTACT_PREFIX, toSearchableLowerCase} from './convert-contact'

// Brings the phone-number tables along: only for screens that are loaded when they are opened.

const toInternationalNumber = (text: string, countryCode: string) => {
  const number = text.replace(/[^\d+]/g, '')
  const isInternational = /^(\+|00)/.test(number)
  const callingCode = isInternational ? '' : getCallingCodeFromCountryCode(countryCode)
  return normalizePhoneNumber(callingCode + number) ?? ''
}

/** Makes a contact of somebody from the address book or typed in. The phone number is empty when it can't be one. */
export const convertContactFromPhone = (
  firstName = '',
  lastName = '',
  countryCode = '',
  number = '',
): Contact => {
  const phoneNumber = toInternationalNumber(number, countryCode)
  return {
    id: LOCAL_CONTACT_PREFIX + newUuid(),
    type: 'individual',
    firstName,
    lastName,
    phoneNumber,
    nin: '',
    tags: [],
    signedIn: true,
    invited: false,
    searchableLowerCase: toSearchableLowerCase(firstName, lastName, '', phoneNumber, []),
    zuvoTeam: false,
    numberOfUnreadMessages: 0,
    latestMessageTime: '',
    assignedReps: [],
    assignedRepsMap: new Map(),
    assignedToCurrentRep: false,
    chatGroupId: '',
    isPhoneContact: true,
    sendWelcomeSms: false,
  }
}

interface AddressBookEntry {
  firstName?: string
  lastName?: string
  phoneNumbers?: {countryCode?: string; number?: string}[]
}

/** One contact for each phone number. Where entries share a number, the last one's name counts. */
export const convertContactsFromPhone = (
  entries: AddressBookEntry[],
  defaultCountryCode: string,
) => {
  const contacts = entries.flatMap(({firstName, lastName, phoneNumbers = []}) =>
    phoneNumbers.map(({countryCode, number}) =>
      convertContactFromPhone(firstName, lastName, countryCode || defaultCountryCode, number),
    ),
  )
  const byNumber = new Map(contacts.map(contact => [contact.phoneNumber, contact]))
  byNumber.delete('')
  return [...byNumber.values()]
}

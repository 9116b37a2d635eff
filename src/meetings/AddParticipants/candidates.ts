import {
  filterContactsByScoreUtil,
  sortContactsByFirstName,
} from '@/components/contacts/contact-search'
import type {Contact} from '@/state/records/contact'

/** People are told apart by number: somebody typed in may be a patient, too. */
export const mapPhoneNumbersToContacts = <Person extends {phoneNumber: string}>(people: Person[]) =>
  new Map(people.filter(({phoneNumber}) => phoneNumber).map(person => [person.phoneNumber, person]))

/** One's own patients first. */
const sortContacts = (contacts: Contact[]) => {
  const sorted = sortContactsByFirstName(contacts)
  return [
    ...sorted.filter(contact => contact.assignedToCurrentRep),
    ...sorted.filter(contact => !contact.assignedToCurrentRep),
  ]
}

/** The extras whom the contacts don't hold, and then the contacts. */
export const mergeContacts = (contacts: Contact[], extras: Contact[]) => {
  const known = mapPhoneNumbersToContacts(contacts)
  return [
    ...sortContactsByFirstName(extras.filter(({phoneNumber}) => !known.has(phoneNumber))),
    ...sortContacts(contacts),
  ]
}

export const filterContacts = (contacts: Contact[], keywords: string[]) =>
  keywords.length > 0 ? filterContactsByScoreUtil(contacts, keywords) : contacts

import {convertContactFromPhone} from '@/backend/contacts/convert-phone-contact'
import type {Person} from '@/backend/meetings/appointment'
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

/** For the list. */
export const toContact = ({id, firstName, lastName, phoneNumber}: Person): Contact => ({
  ...convertContactFromPhone(firstName, lastName, '', phoneNumber),
  id,
})

interface People {
  contacts: Contact[]
  guests: Contact[]
  participants: Contact[]
}

/** Whoever can still be chosen: guests who were taken out again and are no patients, and the patients with a number. */
export const findCandidates = ({contacts, guests, participants}: People) => {
  const known = mapPhoneNumbersToContacts(contacts)
  const chosen = mapPhoneNumbersToContacts(participants)
  const reachable = contacts.filter(({phoneNumber}) => phoneNumber)
  return [
    ...sortContactsByFirstName(guests.filter(({phoneNumber}) => !known.has(phoneNumber))),
    ...sortContacts(reachable),
  ].filter(({phoneNumber}) => !chosen.has(phoneNumber))
}

export const filterContacts = (contacts: Contact[], keywords: string[]) =>
  keywords.length > 0 ? filterContactsByScoreUtil(contacts, keywords) : contacts

import {filterContactsByScoreUtil} from '@/components/contact-item/contact-search'
import type {Contact} from '@/state/records/contact'

/** The representative's own conversations, or all patients and those who ask to become one. */
export type ContactsTab = 'inbox' | 'contacts'

/** What decides a patient's place, the most important first. Lower comes first. */
const getRank = (contact: Contact, isMarkChatResolvedEnabled: boolean) => {
  const {signedIn, invited, assignedReps = [], resolved, numberOfUnreadMessages = 0} = contact
  return [
    signedIn || invited ? 1 : 0,
    signedIn ? 1 : 0,
    assignedReps.length ? 1 : 0,
    (isMarkChatResolvedEnabled ? resolved : numberOfUnreadMessages === 0) ? 1 : 0,
    // Without a message it counts as the oldest.
    -(Date.parse(contact.latestMessageTime ?? '') || 0),
  ]
}

const compareRanks = (a: number[], b: number[]) => {
  const deciding = a.findIndex((value, index) => value !== b[index])
  return deciding < 0 ? 0 : (a[deciding] ?? 0) - (b[deciding] ?? 0)
}

/** Requesters in the server's order, then the patients who wait for something, the latest message first. */
export const sortContactsForContactsView = (
  requesters: Contact[],
  contacts: Contact[],
  isMarkChatResolvedEnabled = false,
) => [
  ...requesters,
  ...contacts
    .map(contact => ({contact, rank: getRank(contact, isMarkChatResolvedEnabled)}))
    .sort((a, b) => compareRanks(a.rank, b.rank))
    .map(({contact}) => contact),
]

const isInInbox = ({signedIn, invited, assignedToCurrentRep}: Contact) =>
  Boolean((signedIn || invited) && assignedToCurrentRep)

const isOnPatientsList = ({signedIn, invited}: Contact) => Boolean(signedIn || !invited)

/** A patient whom nobody has invited yet. They lead the list of all patients when there are no requests. */
export const isToInvite = (contact?: Contact) =>
  contact?.type === 'individual' && !contact.signedIn && !contact.invited

interface Lists {
  contacts: Contact[]
  requesters: Contact[]
  activeTab: ContactsTab
  /** Any of them looks through everybody, whatever the tab. */
  keywordsLowerCase: string[]
  isMarkChatResolvedEnabled: boolean
}

/** The people of the open list, and those of them to show. */
export const processContacts = ({
  contacts,
  requesters,
  activeTab,
  keywordsLowerCase,
  isMarkChatResolvedEnabled,
}: Lists) => {
  if (keywordsLowerCase.length) {
    const availableContacts = [...requesters, ...contacts]
    const filteredContacts = filterContactsByScoreUtil(availableContacts, keywordsLowerCase)
    return {availableContacts, filteredContacts}
  }
  const availableContacts =
    activeTab === 'inbox'
      ? sortContactsForContactsView([], contacts.filter(isInInbox), isMarkChatResolvedEnabled)
      : sortContactsForContactsView(
          requesters,
          contacts.filter(isOnPatientsList),
          isMarkChatResolvedEnabled,
        )
  return {availableContacts, filteredContacts: availableContacts}
}

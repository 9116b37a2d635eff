import {filterContactsByScoreUtil} from '@/components/contacts/contact-search'
import {rememberFor} from '@/core/remember-for'
import type {Contact} from '@/state/records/contact'

/** The representative's own conversations, or all patients and those who ask to become one. */
export type ContactsTab = 'inbox' | 'contacts'

/** Without a message it counts as the oldest. */
const timeOfMessage = rememberFor(
  ({latestMessageTime}: Contact) => Date.parse(latestMessageTime ?? '') || 0,
)

/** A patient's place: first come those who wait for something, then the latest message. Lower comes first. */
const getPlace = (contact: Contact, isMarkChatResolvedEnabled: boolean) => {
  const {signedIn, invited, assignedReps = [], resolved, numberOfUnreadMessages = 0} = contact
  const isDone = isMarkChatResolvedEnabled ? resolved : numberOfUnreadMessages === 0
  const group =
    (signedIn || invited ? 8 : 0) +
    (signedIn ? 4 : 0) +
    (assignedReps.length ? 2 : 0) +
    (isDone ? 1 : 0)
  // No time reaches the width of a group.
  return group * 1e14 - timeOfMessage(contact)
}

/** Requesters in the server's order, then the patients who wait for something, the latest message first. */
export const sortContactsForContactsView = (
  requesters: Contact[],
  contacts: Contact[],
  isMarkChatResolvedEnabled = false,
) => [
  ...requesters,
  ...contacts
    .map(contact => ({contact, place: getPlace(contact, isMarkChatResolvedEnabled)}))
    .sort((a, b) => a.place - b.place)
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

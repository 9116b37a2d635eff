/*
 * Checks which people each tab and each search gives, and in what order the patients come. A small
 * set of contacts covers the combinations of signed in, invited and assigned, and each expected
 * list is given by ids.
 */
import type {Contact} from '@/state/records/contact'
import {processContacts, sortContactsForContactsView} from './process-contacts'

const assignedReps = [{id: 'ann', firstName: 'Ann', lastName: 'Ek'}]

const patient = (id: string, facts: Partial<Contact> = {}): Contact => ({
  id,
  type: 'individual',
  firstName: id,
  lastName: '',
  phoneNumber: '',
  searchableLowerCase: id.toLowerCase(),
  signedIn: true,
  invited: true,
  assignedReps: [],
  latestMessageTime: '2030-01-01T00:00:00.000Z',
  ...facts,
})
const mine = {assignedReps, assignedToCurrentRep: true}

/**
 * All five have the same message time, so only their groups can order them.
 */
const contacts = [
  patient('mine', mine),
  patient('mineButNew', {...mine, signedIn: false}),
  patient('othersAndNew', {assignedReps, signedIn: false}),
  patient('nobodys'),
  patient('notInvited', {...mine, signedIn: false, invited: false}),
]
const requesters = ['Zoe', 'Adam'].map(name =>
  patient(name, {type: 'requester', signedIn: undefined, invited: undefined}),
)

// In the inbox, mineButNew has group 8 + 2 = 10 and mine has 8 + 4 + 2 = 14, so the newcomer
// leads. Among the contacts, notInvited has 2, nobodys 12 and mine 14, all after the requesters.
test.each([
  ['inbox', '', ['mineButNew', 'mine']],
  ['contacts', '', ['Zoe', 'Adam', 'notInvited', 'nobodys', 'mine']],
  ['inbox', 'new', ['mineButNew', 'othersAndNew']],
  ['contacts', 'zoe nobody', ['Zoe', 'nobodys']],
  ['inbox', 'nothing', []],
] as const)('the list "%s", searched for "%s"', (activeTab, query, expected) => {
  const {availableContacts, filteredContacts} = processContacts({
    contacts,
    requesters,
    activeTab,
    keywordsLowerCase: query.split(' ').filter(Boolean),
    isMarkChatResolvedEnabled: true,
  })
  expect(filteredContacts.map(({id}) => id)).toEqual(expected)
  // A search looks through all 5 patients and 2 requesters, even when it finds none.
  expect(availableContacts).toHaveLength(query ? 7 : expected.length)
})

/**
 * The older time is 08:00 in UTC, 45 minutes before the newer, though its text sorts later.
 * Comparing strings would fail here.
 */
const newer = '2030-01-01T08:45:00.000Z'
const older = '2030-01-01T09:00:00.000+01:00'

// The last column switches what counts as done. In the third case it is false, so the 3 unread
// messages matter and resolved is ignored.
test.each([
  ['nobody’s patient', {}, {assignedReps, numberOfUnreadMessages: 3}, true],
  ['an open conversation', {}, {resolved: true, numberOfUnreadMessages: 3}, true],
  ['an unread conversation', {resolved: true, numberOfUnreadMessages: 3}, {}, false],
  ['the later message', {latestMessageTime: newer}, {latestMessageTime: older}, true],
  ['any message', {latestMessageTime: older}, {latestMessageTime: ''}, true],
])('%s leads', (_, first, second, isMarkChatResolvedEnabled) => {
  // Both orders are tried, because a stable sort would keep a tie as given and pass one of them by
  // luck.
  const [a, b] = [patient('first', first), patient('second', second)]
  for (const given of [
    [a, b],
    [b, a],
  ]) {
    expect(sortContactsForContactsView([], given, isMarkChatResolvedEnabled)).toEqual([a, b])
  }
})

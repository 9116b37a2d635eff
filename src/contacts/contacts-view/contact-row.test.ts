/*
 * Checks the two halves of one bargain: hasRowChanged leaves a row undrawn when nothing it shows
 * is new, and openChat makes up for the old copy such a row may hold.
 */
import type {Navigation} from '@/navigation/types'
import {contactsSuccess, selectCurrentContact} from '@/state/contacts'
import type {AssignedRepresentative, Contact} from '@/state/records/contact'
import {configureStore} from '@/state/store/store'
import {hasRowChanged} from './has-row-changed'
import {openChat} from './open-contact'

const ann = {id: 'ann', firstName: 'Ann', lastName: 'Ek'}
const bo = {id: 'bo', firstName: 'Bo', lastName: 'Alm'}
/**
 * Makes a new array and a new Map on each call, as a fresh load would, so equal representatives
 * are never the same objects.
 */
const assign = (...assignedReps: AssignedRepresentative[]) => ({
  assignedReps,
  assignedRepsMap: new Map(assignedReps.map(person => [person.id, person])),
})

const elsa: Contact = {
  id: 'elsa',
  type: 'individual',
  firstName: 'Elsa',
  lastName: 'Nyström',
  phoneNumber: '',
  searchableLowerCase: '',
  signedIn: true,
  tags: ['knee'],
  ...assign(ann),
}

// Bo in Ann's place keeps the count at 1, so only the comparison of ids can notice him. With
// nobody assigned, the count alone tells.
test.each<[string, boolean, Partial<Contact>]>([
  ['the same patient loaded anew', false, assign(ann)],
  ['the name that a newcomer has typed', true, {firstName: 'Elsa-Maria'}],
  ['an unread message', true, {numberOfUnreadMessages: 1}],
  ['a resolved conversation', true, {resolved: true}],
  ['another representative', true, assign(bo)],
  ['nobody who takes care', true, assign()],
])('%s redraws the row: %s', (_, isRedrawn, news) => {
  expect(hasRowChanged(elsa, {...elsa, ...news})).toBe(isRedrawn)
})

test('a row that was not drawn again opens the patient as they are now', () => {
  const store = configureStore()
  // Tags aren't among what a row compares, so this change would leave it undrawn.
  const newest = {...elsa, tags: ['knee', 'hip']}
  store.dispatch(contactsSuccess([newest]))
  const navigate = vi.fn()
  openChat(elsa, {navigate} as unknown as Navigation, store)
  expect(selectCurrentContact(store.getState())).toBe(newest)
  expect(navigate).toHaveBeenCalledOnce()
})

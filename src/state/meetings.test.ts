/*
 * Describes the lists of people picked for a meeting, by folding a series of actions through the
 * reducer and comparing the outcome. A phone number stands for a person throughout.
 */
import {
  addGuestsManually,
  addParticipantsFromContacts,
  deselectManuallyAddedGuest,
  meetingsReducer,
} from './meetings'
import type {Contact} from './records/contact'

const guest = (phoneNumber: string) => ({phoneNumber, firstName: 'Ana', lastName: phoneNumber})
const add = (...phoneNumbers: string[]) => addGuestsManually(phoneNumbers.map(guest))
const deselect = deselectManuallyAddedGuest

// The fourth case expects a guest who is chosen again to go to the end: 1 and 2 are added, 1 is
// deselected and added again, which gives 2, 1.
test.each([
  [
    'are kept in the order chosen, each once',
    [add('1', '2', '1'), add('2', '3')],
    ['1', '2', '3'],
    [],
  ],
  ['stay on offer when deselected', [add('1', '2'), deselect('1')], ['2'], ['1']],
  ['are offered once', [add('1'), deselect('1'), deselect('1')], [], ['1']],
  ['can be chosen again', [add('1', '2'), deselect('1'), add('1')], ['2', '1'], []],
  ['are not offered when never added', [deselect('1')], [], []],
])('guests added by phone number %s', (_, actions, selected, unselected) => {
  // Starting from undefined makes the reducer supply its own initial state.
  const state = actions.reduce(meetingsReducer, undefined as never)
  expect(state.manuallyAddedGuests).toEqual({
    selected: selected.map(guest),
    unselected: unselected.map(guest),
  })
})

test('nobody takes part twice in an appointment, and no more than three people', () => {
  const add = (...phoneNumbers: string[]) =>
    addParticipantsFromContacts(phoneNumbers.map(guest) as unknown as Contact[])
  const {participantsFromContacts} = [add('1', '2', '1'), add('2', '3', '4')].reduce(
    meetingsReducer,
    undefined as never,
  )
  // Of the numbers 1, 2, 1, 2, 3, 4 the repeats are dropped, and 4 would be the fourth person.
  expect(participantsFromContacts).toEqual([guest('1'), guest('2'), guest('3')])
})

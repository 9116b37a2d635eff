/*
 * Renders the address book chooser in the app with a made-up phone book and presses its rows as a
 * user would. The tests cover adding guests to an appointment, people who are patients already,
 * and how entries that look alike are told apart. Patients and the lent form are put into the
 * store after the first rows have appeared, so the tests also show that an open list follows the
 * store.
 */
import {act, fireEvent, screen} from '@testing-library/react'

import type {UnknownAction} from 'redux'

import {convertContactsFromPhone} from '@/backend/contacts/convert-phone-contact'
import {type Appointment, addGuests} from '@/backend/meetings/appointment'
import {renderInApp} from '@/components/render-in-app'
import type {Navigation} from '@/navigation/types'
import {contactsSuccess} from '@/state/contacts'
import {lendForm} from '@/state/form-beneath'
import type {Contact} from '@/state/records/contact'
import {ImportContacts} from './ImportContacts'

/**
 * The index becomes the last digit of each number, so the five people have numbers ending in 00 to
 * 04.
 */
const names = ['Ann', 'Anton', 'Bo', 'Cleo', 'Dan']
/** Stands in for the phone's. */
const addressBook = convertContactsFromPhone(
  names.map((firstName, index) => ({
    firstName,
    lastName: 'Ek',
    phoneNumbers: [{number: `070 174 06 0${index}`}],
  })),
  'SE',
)
/**
 * Picks the first and the fifth. The cast tells the compiler that all five are there.
 */
const [ann, , , , dan] = addressBook as [Contact, Contact, Contact, Contact, Contact]

/** Of the new appointment, which lies beneath. */
const form = {what: 'appointment', isOpen: () => true, isBusy: false, submit: vi.fn()}
const empty = {title: '', startTime: '', participants: [], guests: []}

/**
 * The dispatch it returns is wrapped in act, so the list has been drawn again before the next line
 * looks at it.
 */
const open = async (addToMeeting: boolean, phoneContacts = addressBook) => {
  const navigation = {canGoBack: () => true, goBack: vi.fn()} as unknown as Navigation
  const onResponse = vi.fn()
  const {store} = await renderInApp(
    <ImportContacts
      {...{navigation, addToMeeting, onResponse}}
      contactsAdded={vi.fn()}
      readContacts={async () => phoneContacts}
    />,
  )
  const dispatch = (action: UnknownAction) => act(() => store.dispatch(action))
  return {dispatch, navigation, onResponse}
}
/**
 * Waits for the row, as the contacts are read asynchronously. The name is matched in part and must
 * fit one row only: 'Ann' doesn't fit Anton, but 'An' would fit both and fail.
 */
const row = (name: string) => screen.findByRole('checkbox', {name: new RegExp(name)})
const press = async (name: string) => fireEvent.click(await row(name))
const search = (text: string) =>
  fireEvent.change(screen.getByRole('searchbox'), {target: {value: text}})

test('people from the address book become guests, each once, and no more than have room', async () => {
  const {dispatch, navigation, onResponse} = await open(true)
  await row('Ann')
  const write = vi.fn<(appointment: Appointment) => void>()
  // Dan is a guest from the start, which is why he has no checkbox and four of the five remain to
  // choose from.
  dispatch(lendForm({...form, words: addGuests(empty, [dan]), write}))
  await press('Ann')
  await press('Bo')
  expect(screen.queryByRole('checkbox', {name: /Dan/})).toBeNull()
  await press('Cleo')
  expect(screen.getByText(/maximum number of participants/)).toBeTruthy()

  // The search hides them but doesn't drop them.
  search('ann')
  // One visible out of four gives the 25%. The button counts only the chosen person in view, yet
  // Bo, hidden by the search, is written along with Ann. Cleo, pressed when there was no more
  // room, is not.
  expect(screen.getByText('1 of 4 contacts (25%)')).toBeTruthy()
  fireEvent.click(screen.getByRole('button', {name: 'Add 1 Patient'}))
  const guests = write.mock.lastCall?.[0].guests.map(({firstName}) => firstName)
  expect(guests).toEqual(['Dan', 'Bo', 'Ann'])
  expect(navigation.goBack).toHaveBeenCalledOnce()
  expect(onResponse).toHaveBeenCalledOnce()
})

test('whoever is a patient already can’t be added again', async () => {
  const {dispatch} = await open(false)
  await row('Ann')
  // The patient has another id than the entry in the phone book, so the two can't be matched by
  // id.
  dispatch(contactsSuccess([{...ann, id: 'a patient'}]))
  expect(await screen.findByText('Added to Zuvo')).toBeTruthy()
  expect(screen.queryByRole('checkbox', {name: /Ann/})).toBeNull()
  dispatch(contactsSuccess([]))
})

test('who has two numbers or no name is told by the number', async () => {
  // Three entries make four rows, as Ann gets one for each number. Only Bo's name is enough to
  // tell him apart, so his row goes without a number.
  const entries = [
    {firstName: 'Ann', phoneNumbers: [{number: '0701740601'}, {number: '0701740602'}]},
    {firstName: 'Bo', phoneNumbers: [{number: '0701740603'}]},
    {phoneNumbers: [{number: '0701740604'}]},
  ]
  await open(false, convertContactsFromPhone(entries, 'SE'))
  await row('Bo')
  const rows = screen.getAllByRole('checkbox').map(({textContent}) => textContent)
  expect(rows).toEqual(['No name+46701740604', 'Ann+46701740601', 'Ann+46701740602', 'Bo'])
})

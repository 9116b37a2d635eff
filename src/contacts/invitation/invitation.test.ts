/*
 * Checks whom selectInvitation finds in the store, and for how long a kept page and a kept message
 * stay valid. The tests share one store and the single page that the module keeps, so each sets up
 * the state it relies on.
 */
import type {NewContact} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {changeCurrentContact, changeNewContact} from '@/state/contacts'
import {
  resetMeetingCreation,
  setMeetingCreationInProgress,
  setParticipantsFromContacts,
} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import {configureStore} from '@/state/store/store'
import {findMessage, isPageOf, keepMessage, keepPage, selectInvitation} from './invitation'

/**
 * The number is made from the id, so '+46bo' in a result tells that Bo was chosen.
 */
const contact = (id: string) => ({id, phoneNumber: `+46${id}`}) as Contact
const newContact = {phoneNumber: '+46new'} as NewContact
const draft = (minutes: number) => setMeetingCreationInProgress('Control', new Date(0), minutes)

const {dispatch, getState} = configureStore()

test.each([
  ['the patient that is being added', 'chat', '+46new', [changeNewContact(newContact)]],
  ['the current patient', 'chat', '+46ann', []],
  ['nobody', 'chat', undefined, [changeCurrentContact(null)]],
  ['the one participant', 'appointment', '+46bo', [draft(30)]],
  [
    'participants without a common number',
    'appointment',
    '',
    [draft(30), setParticipantsFromContacts([contact('bo'), contact('cleo')])],
  ],
  ['nobody, before there is an appointment', 'appointment', undefined, []],
  ['nobody, by a link', 'anything', undefined, []],
])('%s is invited', (_, variant, phoneNumber, actions) => {
  // Each case starts with Ann as current patient, Bo as participant, and neither a new contact nor
  // an appointment. Its own actions then change only what it is about.
  dispatch(changeNewContact(null))
  dispatch(resetMeetingCreation())
  dispatch(changeCurrentContact(contact('ann')))
  dispatch(setParticipantsFromContacts([contact('bo')]))
  for (const action of actions) dispatch(action)
  // Undefined means that there is no invitation at all; an empty string means one without a single
  // number to name.
  expect(selectInvitation(getState(), variant)?.phoneNumber).toBe(phoneNumber)
})

test('a page counts for the invitation and the words alone that it was made for', () => {
  const url = 'https://clinic.example/invitation/1'
  dispatch(setParticipantsFromContacts([contact('bo')]))
  dispatch(draft(30))
  const invitation = selectInvitation(getState(), 'appointment')
  if (!invitation) throw new Error('Nobody is invited')
  keepPage(url, invitation)
  // Drops the page kept just before, as that one shows the old words. Only when it is kept again
  // does it count.
  keepMessage(invitation, 'See you!')
  expect(isPageOf(url, invitation)).toBe(false)
  keepPage(url, invitation)
  // The invitation selected here is a new object with equal fields, which is enough: they are
  // compared one by one.
  expect(isPageOf(url, selectInvitation(getState(), 'appointment'))).toBe(true)
  expect(isPageOf('https://elsewhere.example', invitation)).toBe(false)

  // Another time: the page would name the old one, while the words still fit.
  dispatch(draft(45))
  // The 45 minutes change the `appointment` text, which a page has to match. A message is filed
  // under kind and recipient only, and both are as before.
  const later = selectInvitation(getState(), 'appointment')
  expect([isPageOf(url, later), later && findMessage(later)]).toEqual([false, 'See you!'])
  dispatch(setParticipantsFromContacts([contact('cleo')]))
  const other = selectInvitation(getState(), 'appointment')
  expect(other && findMessage(other)).toBeUndefined()
  // Bo once more, so `to` is the same as for the kept message, but the kind is now a chat and has
  // a place of its own.
  dispatch(changeCurrentContact(contact('bo')))
  const toChat = selectInvitation(getState(), 'chat')
  expect(toChat && findMessage(toChat)).toBeUndefined()
})

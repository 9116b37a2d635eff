/*
 * Tests what a contact row shows and does, from the rendered lines down to the helpers for badge
 * and time. The row cases share one patient and one signed-in representative, and each case
 * overrides only the facts that it is about. The last test mounts a picker row and changes its
 * props between presses, to prove that a row which isn't drawn again still reaches the current
 * handlers.
 */
import {fireEvent} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {updateSession} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import {configureStore} from '@/state/store/store'
import {ContactItem} from './ContactItem'
import {getBadgeUnreadCount} from './get-badge-unread-count'
import {SelectableContactItem} from './SelectableContactItem'
import {toTimeStampLabel} from './to-time-stamp-label'

/**
 * The login below carries this id, so Anna has to come first although the patient's list begins
 * with Carl.
 */
const me = {id: 'me', firstName: 'Anna', lastName: 'Berg'}
const carl = {id: 'carl', firstName: 'Carl', lastName: 'Dahl'}
/**
 * Has no last name, so his label must end without an initial or a blank.
 */
const bo = {id: 'bo', firstName: 'Bo', lastName: ''}

/**
 * The names are in lower case on purpose: the row has to show "Elsa Nyström" and the initials
 * "EN".
 */
const patient: Contact = {
  id: 'elsa',
  type: 'individual',
  firstName: 'elsa',
  lastName: 'nyström',
  phoneNumber: '+4670',
  nin: '196203142285',
  signedIn: true,
  searchableLowerCase: '',
  assignedReps: [carl, me, bo],
}

const myLogin = updateSession({
  passCodeTokensByRole: [
    {
      passCodeToken: {token: '', expiration: new Date()},
      role: 'ORGANIZATION_REPRESENTATIVE',
      userUuidForRole: me.id,
    },
  ],
})

/**
 * Reads the texts in the order of the page. React Native for Web marks the outermost text with
 * this attribute, so the nested, coloured name of the representative stays part of one line.
 */
const linesOf = (container: HTMLElement) =>
  [...container.querySelectorAll('[dir=auto]')].map(({textContent}) => textContent)

test.each<[string, Partial<Contact>, object, string[]]>([
  ['a patient', {}, {}, ['EN', 'Elsa Nyström', '19620314-2285', 'Anna B, Carl D, Bo']],
  [
    'a patient who never signed in',
    {signedIn: false, nin: '', assignedReps: undefined},
    {},
    ['EN', 'Elsa Nyström', '(Pending)', '+4670', 'Unassigned'],
  ],
  [
    'a patient with a label',
    {nin: '', phoneNumber: ''},
    {customLabel: 'Guest', hideAssignedReps: true},
    ['EN', 'Elsa Nyström', 'Guest'],
  ],
  [
    'a phone contact',
    {},
    {hideAvatar: true, hidePhoneNumber: true, hideAssignedReps: true},
    ['Elsa Nyström'],
  ],
  [
    'a colleague',
    {type: 'representative', signedIn: false},
    {customLabel: 'Guest'},
    ['Elsa Nyström', '+4670'],
  ],
])('the row of %s', async (_, facts, options, lines) => {
  configureStore().dispatch(myLogin)
  const {container} = await renderInApp(
    <ContactItem contact={{...patient, ...facts}} {...options} />,
  )
  expect(linesOf(container)).toEqual(lines)
})

// Where resolving is enabled, a chat not marked as resolved counts at least 1, even with 0 unread
// messages, and a resolved one counts 0 even with 5. Elsewhere the unread number stands as it is.
test.each([
  [{numberOfUnreadMessages: 0}, false, 0],
  [{numberOfUnreadMessages: 5, resolved: true}, false, 5],
  [{numberOfUnreadMessages: 5, resolved: true}, true, 0],
  [{numberOfUnreadMessages: 0}, true, 1],
  [{numberOfUnreadMessages: 100, resolved: false}, true, 100],
])('the badge of %o where resolving is %s', (chat, isMarkChatResolvedEnabled, count) => {
  expect(getBadgeUnreadCount(chat, isMarkChatResolvedEnabled)).toBe(count)
})

test.each([
  ['2030-05-02T00:05:00', /^12:05.AM$/],
  ['2030-05-01T23:59:00', /^Yesterday$/],
  ['2030-04-30T23:59:00', /^2030-04-30$/],
])('a message of %s, read the day after', (time, label) => {
  // At 08:00 on 2 May, 23:59 of the day before is only eight hours and a minute ago, yet it must
  // read as yesterday: the calendar day decides, not the hours passed.
  vi.useFakeTimers({now: new Date('2030-05-02T08:00:00'), toFake: ['Date']})
  expect(toTimeStampLabel(time, () => 'Yesterday')).toMatch(label)
})

test('a picker row tells its newest handlers of the press, also when it looks disabled', async () => {
  const [outdated, select, unselect] = [vi.fn(), vi.fn(), vi.fn()]
  const row = (selected: boolean, handleSelect: (contact: Contact) => void) => (
    <SelectableContactItem
      contact={patient}
      selected={selected}
      disabled
      handleSelect={handleSelect}
      handleUnselect={unselect}
    />
  )
  const {getByRole, rerender} = await renderInApp(row(false, outdated))
  // Neither selected nor disabled changes here, so the memoised row keeps its first onPress. The
  // press can find the new handler only through the ref.
  rerender(row(false, select))
  fireEvent.click(getByRole('checkbox', {checked: false}))
  expect(select).toHaveBeenCalledExactlyOnceWith(patient)
  expect(outdated).not.toHaveBeenCalled()

  rerender(row(true, select))
  fireEvent.keyDown(getByRole('checkbox', {checked: true}), {key: ' '})
  expect(unselect).toHaveBeenCalledExactlyOnceWith(patient)
})

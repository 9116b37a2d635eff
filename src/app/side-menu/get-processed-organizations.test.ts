/*
 * Checks the order, names, counts and presses of the side menu's rows, and when and how they are
 * searched. The cases share one input and replace just the fields they are about.
 */
import {filterRows, getProcessedOrganizations, isFilterable} from './get-processed-organizations'

const workspace = (id: string, name: string) => ({id, uuid: id, name, createdAt: ''})
const invitation = (invitationId: string, organizationName: string) =>
  ({invitationId, organizationName}) as never
const unread = (total: number) => ({total, messages: total, requests: 0})

/**
 * One mock serves both callbacks, so its calls show the order across both kinds of row. They stay
 * distinguishable: switching passes an object, joining a plain id.
 */
const chosen = vi.fn()
const input = {
  organizations: [workspace('b', 'bay'), workspace('n', 'NEW_WORKSPACE'), workspace('a', 'Ängen')],
  currentUuid: 'b',
  unreadMap: {a: unread(3), b: unread(2)},
  invitations: [invitation('2', 'Zen'), invitation('1', 'Ahorn')],
  isIndividual: false,
  translate: () => 'My Workspace',
  switchTo: chosen,
  activateOrg: chosen,
}

test.each([
  ['a professional sees workspaces by name, then invitations', false, 'Ängen bay My Ahorn Zen'],
  ['a patient sees workspaces only', true, 'Ängen bay My'],
])('%s', (_, isIndividual, names) => {
  const rows = getProcessedOrganizations({...input, isIndividual})
  // The first word is enough to tell the rows apart: "My" is NEW_WORKSPACE under its translated
  // name. Ängen comes before bay because names are compared by locale, not by character code.
  expect(rows.map(({name}) => name.split(' ')[0]).join(' ')).toBe(names)
})

test('a press switches to another workspace or joins one, and leaves the current one open', () => {
  const rows = getProcessedOrganizations(input)
  for (const {handlePress} of rows) handlePress()
  // Five rows are pressed but four calls arrive, as bay is the current workspace.
  expect(chosen.mock.calls).toEqual([
    [{uuid: 'a', name: 'Ängen'}],
    [{uuid: 'n', name: 'My Workspace'}],
    ['1'],
    ['2'],
  ])
  expect(rows).toMatchObject([{unreadMessage: 3}, {current: true}, {unreadMessage: 0}, {}, {}])
})

test.each([
  ['7 rows aren’t searched', 7, 'x', 7],
  ['8 rows are', 8, 'x', 0],
  ['blanks around the text and capitals don’t count', 8, ' WARD 1 ', 1],
  ['without a text all are shown', 8, ' ', 8],
])('%s', (_, count, filter, shown) => {
  // Eight rows are named Ward 0 to Ward 7, so "ward 1" fits exactly one.
  const organizations = Array.from({length: count}, (_, index) =>
    workspace(`${index}`, `Ward ${index}`),
  )
  const rows = getProcessedOrganizations({...input, organizations, invitations: []})
  expect(isFilterable(rows)).toBe(count === 8)
  expect(filterRows(rows, filter)).toHaveLength(shown)
})

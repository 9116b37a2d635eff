/*
 * Checks that unread counts follow the workspaces of the session, with zeros where no count is
 * stored.
 */
import {
  selectCurrentOrganizationUnread,
  selectOrganizationUnreadMap,
} from './organization-unread-count'
import type {RootState} from './store/root-reducer'

const zeros = {total: 0, messages: 0, requests: 0}
const counts = {total: 3, messages: 2, requests: 1}

/**
 * Workspace a has no count, b has one, and left has a count but is not in the session, so it must
 * drop out.
 */
const stateIn = (uuid?: string) =>
  ({
    loginState: {
      organization: uuid && {uuid},
      session: {passCodeTokensByRole: [{organizations: [{uuid: 'a'}, {uuid: 'b'}]}]},
    },
    organizationUnreadCount: {unreadMap: {b: counts, left: counts}},
  }) as unknown as RootState

test('unread counts cover exactly the workspaces of the session', () => {
  expect(selectOrganizationUnreadMap(stateIn('a'))).toEqual({a: zeros, b: counts})
})

test.each([
  ['b', counts],
  ['a', zeros],
  [undefined, zeros],
])('unread counts of the current workspace %s', (uuid, expected) => {
  expect(selectCurrentOrganizationUnread(stateIn(uuid))).toEqual(expected)
})

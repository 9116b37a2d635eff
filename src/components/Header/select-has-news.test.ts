/*
 * Checks selectHasNews one reason at a time, on a state that holds just the slices its selectors
 * read.
 */
import type {RootState} from '@/state/store/root-reducer'
import {selectHasNews} from './select-has-news'

const rep = {organizationRepresentativeUuid: 'rep', email: 'a@b.se', firstName: 'Amira'}

/**
 * One invitation is the default here, which alone would light the dot; the test below therefore
 * passes an empty list unless its case brings its own.
 */
const stateWith = ({unread = {}, invitations = [{}], userInfo = {}} = {}) =>
  ({
    loginState: {
      organization: {uuid: 'here'},
      session: {passCodeTokensByRole: [{organizations: [{uuid: 'here'}, {uuid: 'there'}]}]},
      userInfo,
    },
    organizationUnreadCount: {unreadMap: unread},
    invitations: {status: 'ok', data: invitations},
  }) as unknown as RootState

// The last case has no organizationRepresentativeUuid, so its missing name and address don't count
// as an unfinished profile.
test.each([
  ['unread messages here', {unread: {here: {total: 3}}}, false],
  ['unread messages in another workspace', {unread: {there: {total: 1}}}, true],
  ['an invitation', {invitations: [{}]}, true],
  ['a professional without a last name', {userInfo: rep}, false],
  ['a professional without any name', {userInfo: {...rep, firstName: ''}}, true],
  ['a professional without an e-mail address', {userInfo: {...rep, email: ''}}, true],
  ['a patient without name and address', {userInfo: {}}, false],
])('the dot for %s', (_, given, lightsTheDot) => {
  expect(selectHasNews(stateWith({invitations: [], ...given}))).toBe(lightsTheDot)
})

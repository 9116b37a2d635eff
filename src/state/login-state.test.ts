/*
 * Checks two selectors of the login state: which role's token is picked, and when a login counts
 * as complete. Both tables feed in hand-made states that hold just the fields these selectors
 * read, so no reducer or store takes part.
 */
import type {Role, TokenByRole} from '@/api-clients/authentication/UserApi'
import {type LoginState, selectLoginStateComplete, selectPasscodeTokenObject} from './login-state'
import type {RootState} from './store/root-reducer'

/**
 * The order of the arguments becomes the order of the tokens, which decides the result when no
 * role is chosen.
 */
const tokens = (...roles: Role[]) =>
  ({passCodeTokensByRole: roles.map(role => ({role}) as TokenByRole)}) as LoginState['session']

const individual = 'ORGANIZATION_INDIVIDUAL'
const representative = 'ORGANIZATION_REPRESENTATIVE'
const invited = 'ANONYMOUS_INVITED'

// In the third case no token matches the missing roleType, so the allowed roles count: the invited
// token is passed over and the representative's is taken. The restored session has no token list
// at all, which must give undefined and not throw.
test.each<[string, LoginState, Role[] | undefined, Role | undefined]>([
  [
    'the chosen role',
    {session: tokens(individual, representative), roleType: representative},
    undefined,
    representative,
  ],
  [
    'the first role while none is chosen',
    {session: tokens(individual, representative)},
    undefined,
    individual,
  ],
  [
    'the first allowed role',
    {session: tokens(invited, representative)},
    [individual, representative],
    representative,
  ],
  ['no role when none is allowed', {session: tokens(invited)}, [individual], undefined],
  [
    'no role of a session restored from the device',
    {session: {userUuid: 'u'}},
    undefined,
    undefined,
  ],
])('the token is that of %s', (_, loginState, allowed, role) => {
  expect(selectPasscodeTokenObject(loginState, allowed)?.role).toBe(role)
})

/**
 * The base of the table below; each failing case takes one thing away from it.
 */
const complete: LoginState = {
  session: {userUuid: 'u'},
  organization: {uuid: 'o'},
  roleType: individual,
}

// The session without a user is an empty object, not undefined: its mere presence must not be
// enough.
test.each<[boolean, string, LoginState]>([
  [true, 'with user, workspace and role', complete],
  [false, 'without a user', {...complete, session: {}}],
  [false, 'without a workspace', {...complete, organization: undefined}],
  [false, 'without a role', {...complete, roleType: undefined}],
])('a login is complete: %s %s', (isComplete, _, loginState) => {
  expect(selectLoginStateComplete({loginState} as RootState)).toBe(isComplete)
})

import {AppState} from 'react-native'

import {getTasks} from '@/backend/care/tasks'
import {getOrganizationIndividuals} from '@/backend/contacts/individuals'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {getChatGroupsForRepresentative} from '@/backend/messaging/chat-groups'
import {
  addFault,
  control,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
  type TestPerson,
} from '@/backend/test-backend'
import {getOrganization} from '@/backend/workspace/organizations'
import {assertNonNull} from '@/core/assert'
import {eventsService} from '@/core/async/events'
import {clearSession} from '@/state/login-state'
import {ensureRefreshedPasscodeToken} from './refresh-passcode'
import {refreshPasscodeToken} from './refresh-passcode-token'
import {setName} from './users'

const refreshPath = '/passcode/tokens/refreshed'
const getRefreshes = async (person: TestPerson) => (await getRequests(person, refreshPath)).length
const getExpiration = () =>
  Number(store.getState().loginState.session?.passCodeTokensByRole?.[0]?.passCodeToken.expiration)

const signInAnn = async () => {
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {worksIn: ['harbour']}},
  )
  await signIn(ann, harbour)
  const getIndividuals = () => getOrganizationIndividuals({organizationId: harbour.uuid})
  return {ann, bo, harbour, getIndividuals}
}

beforeEach(forgetEverybody)

test('calls with an expired token share one refresh and are sent again', async () => {
  const {ann, getIndividuals} = await signInAnn()
  await control('expire-tokens', {person: ann.id})
  expect(await Promise.all([getIndividuals(), getIndividuals(), refreshPasscodeToken()])).toEqual([
    [],
    [],
    expect.objectContaining({userUuid: ann.id}),
  ])
  expect(await getRefreshes(ann)).toBe(1)
})

test('clients of all kinds renew an expired token', async () => {
  const {ann, harbour, getIndividuals} = await signInAnn()
  const ids = {organizationId: harbour.uuid, representativeUuid: ann.representativeId}
  const calls = [
    getIndividuals,
    () => getOrganization(harbour.uuid),
    () => setName({uuid: ann.id, firstName: 'Ann', lastName: 'Ek'}),
    () => getMyMeetings({tokenSubject: ann.id, organizationUuid: harbour.uuid}),
    () => getTasks(ids),
    () => getChatGroupsForRepresentative(ann.representativeId),
  ]
  for (const call of calls) {
    await control('expire-tokens', {person: ann.id})
    await call()
  }
  expect(await getRefreshes(ann)).toBe(calls.length)
})

test('a call is sent twice at most, also when the refresh fails', async () => {
  const {ann, getIndividuals} = await signInAnn()
  await control('expire-tokens', {person: ann.id})
  await addFault({path: refreshPath, person: ann.id, status: 500})
  await expect(getIndividuals()).rejects.toMatchObject({errorCode: 'INVALID_PASSCODE_TOKEN'})
  expect(await getRequests(ann, 'individuals')).toHaveLength(2)
})

test('a link that opens the app renews its token, though the app counts as away for a moment', async () => {
  const {ann, getIndividuals} = await signInAnn()
  await control('expire-tokens', {person: ann.id})
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('background')
  const call = getIndividuals()
  await vi.waitFor(() => expect(state).toHaveBeenCalled())
  state.mockReturnValue('active')
  document.dispatchEvent(new Event('visibilitychange'))
  expect(await call).toEqual([])
})

test('a refused call is not sent again in the name of the next person', async () => {
  const {ann, bo, harbour, getIndividuals} = await signInAnn()
  await control('expire-tokens', {person: ann.id})
  const letGo = await holdAnswers({path: refreshPath, person: ann.id})
  const call = getIndividuals().catch(error => error)
  await vi.waitFor(async () => expect(await getRefreshes(ann)).toBe(1))
  await forgetEverybody()
  await signIn(bo, harbour)
  await letGo()
  expect(await call).toBeInstanceOf(Error)
  expect(await getRequests(bo, 'individuals')).toEqual([])
})

test.each([
  ['the login is over', 401, 'INVALID_OTP_TOKEN', ['OTP_TOKEN_EXPIRED']],
  [
    'the session is over',
    401,
    'INVALID_PASSCODE_REFRESH_TOKEN',
    ['PASSCODE_REFRESH_TOKEN_EXPIRED'],
  ],
  ['the server is in trouble', 500, undefined, []],
  ['there are too many calls', 429, undefined, []],
])(
  'a refresh that fails because %s is announced if it ends the session',
  async (_, status, errorCode, expected) => {
    const {ann} = await signInAnn()
    await addFault({path: refreshPath, person: ann.id, status, body: {errorCode}})
    const emit = vi.spyOn(eventsService, 'emit')
    await expect(refreshPasscodeToken()).rejects.toMatchObject({statusCode: status})
    expect(emit.mock.calls.map(([event]) => event)).toEqual(expected)
  },
)

test('the failed refresh of a session that is gone is no news', async () => {
  const {ann} = await signInAnn()
  const letGo = await holdAnswers({path: refreshPath, person: ann.id, status: 401})
  const emit = vi.spyOn(eventsService, 'emit')
  const refresh = refreshPasscodeToken()
  store.dispatch(clearSession())
  await letGo()
  await expect(refresh).rejects.toThrow('Invariant violated')
  expect(emit).not.toHaveBeenCalled()
})

/** The server's clock, as one person is told it. */
const setTimeBeforeExpiration = ({id}: TestPerson, milliseconds: number) =>
  addFault({
    path: '/time',
    person: id,
    body: {time: new Date(getExpiration() - milliseconds).toISOString()},
  })

test.each([
  ['refreshed once it has expired by the server’s clock', -1, 1],
  ['left alone in its last minute', 60_000, 0],
])('a token is %s', async (_, remaining, refreshes) => {
  const {ann} = await signInAnn()
  await setTimeBeforeExpiration(ann, remaining)
  await ensureRefreshedPasscodeToken()
  expect(await getRefreshes(ann)).toBe(refreshes)
})

test.each([
  ['after four fifths of the token’s life', 10_000, 8_000],
  // A longer timer would fire at once.
  ['as late as a timer can, where that lives for months', 40 * 86_400_000, 2 ** 31 - 1],
])('the next refresh comes %s', async (_, remaining, delay) => {
  const {ann} = await signInAnn()
  const expiration = getExpiration()
  await setTimeBeforeExpiration(ann, remaining)
  const setTimer = vi.spyOn(globalThis, 'setTimeout')
  store.dispatch({type: 'UPDATE_SESSION', payload: {...store.getState().loginState.session}})
  const refresh = await vi.waitFor(() =>
    assertNonNull(setTimer.mock.calls.find(([, milliseconds]) => milliseconds === delay)?.[0]),
  )
  expect(await getRefreshes(ann)).toBe(0)
  refresh()
  await vi.waitFor(() => expect(getExpiration()).toBeGreaterThan(expiration))
})

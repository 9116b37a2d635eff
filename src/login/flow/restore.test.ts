import {getOwnLoginId, getPersistedLoginState} from '@/backend/session/stored-logins'
import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {LOGIN, LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import {clearSession} from '@/state/login-state'
import {selectInitialOrganization} from './enter-app'
import {restore} from './restore'

test('a login without a PIN is resumed in a new session, and only when the server opens one', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {passCodeOptional: true, worksIn: ['harbour']}},
  )
  await signIn(ann, harbour)
  const body = {errorCode: 'INVALID_PASSCODE_REFRESH_TOKEN'}
  await addFault({path: '/tokens/refreshed', person: ann.id, status: 401, body, times: 2})
  await addFault({path: '/passcode/tokens$', person: ann.id, status: 503, times: 1})

  const navigation = {navigate: noOps, dispatch: noOps}
  const resume = () =>
    restore({dispatch: store.dispatch, navigation, loginState: store.getState().loginState})
  await expect(resume()).rejects.toBeDefined()
  expect(await resume()).toBe(true)
})

test('a patient without a PIN comes back to their own page after days', async () => {
  await forgetEverybody()
  const {per, harbour} = await makeScenario(
    {harbour: {}},
    {per: {passCodeOptional: true, patientOf: ['harbour']}},
  )
  await signIn(per, harbour, 'ORGANIZATION_INDIVIDUAL')
  const {loginState} = store.getState()
  const navigation = {navigate: noOps, dispatch: noOps}
  vi.useFakeTimers({now: Date.now() + 48 * 3_600_000, toFake: ['Date']})
  expect(await restore({dispatch: store.dispatch, navigation, loginState})).toBe(true)
})

test.each([
  ['the PIN', false, LOGIN_ENTER_PASSCODE],
  ['a new login where there is no PIN', true, LOGIN],
])('a login that nobody has touched for hours needs %s', async (_, passCodeOptional, route) => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {passCodeOptional, worksIn: ['harbour']}},
  )
  await signIn(ann, harbour)
  const {loginState} = store.getState()
  const navigation = {navigate: vi.fn(), dispatch: noOps}
  vi.useFakeTimers({now: Date.now() + 5 * 3_600_000, toFake: ['Date']})
  expect(await restore({dispatch: store.dispatch, navigation, loginState})).toBe(false)
  vi.useRealTimers()

  expect(navigation.navigate.mock.calls).toEqual([[route]])
  expect(store.getState().loginState.session).toBeUndefined()
  expect(JSON.stringify(localStorage)).not.toContain('passCodeRefreshToken')
})

test('a login whose session has run out, as after a month, needs the PIN', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const body = {errorCode: 'INVALID_PASSCODE_REFRESH_TOKEN'}
  await addFault({path: '/tokens/refreshed', person: ann.id, status: 401, body, times: 1})
  const navigation = {navigate: vi.fn(), dispatch: noOps}
  const {loginState} = store.getState()
  // The start screen takes what could not be resumed out of the store.
  await restore({dispatch: store.dispatch, navigation, loginState}).catch(() =>
    store.dispatch(clearSession()),
  )
  expect(navigation.navigate.mock.calls).toEqual([[LOGIN_ENTER_PASSCODE]])
})

test('a server that takes the call and doesn’t answer holds up the start once, and not for long', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const letGo = await holdAnswers({path: '/tokens/refreshed', person: ann.id})
  const navigation = {navigate: vi.fn(), dispatch: noOps}
  const resume = () =>
    restore({dispatch: store.dispatch, navigation, loginState: store.getState().loginState})

  // Long ago, so that the next test's server isn't taken for silent.
  vi.useFakeTimers({now: Date.now() - 60_000})
  const first = expect(resume()).rejects.toThrow('No answer')
  await vi.advanceTimersByTimeAsync(8_000)
  await first
  await expect(resume()).rejects.toThrow('does not answer')
  vi.useRealTimers()
  expect(navigation.navigate.mock.calls).toEqual([[LOGIN], [LOGIN]])
  await letGo()
})

test('a tab that has entered a workspace comes back to it, whatever another tab opens', async () => {
  await forgetEverybody()
  sessionStorage.clear()
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, forest)
  // As after a login that finds the workspace of the last time on the device.
  sessionStorage.clear()
  await selectInitialOrganization('ORGANIZATION_REPRESENTATIVE', store.getState().loginState)
  const key = `DV_SESSION_${getOwnLoginId()}`
  const stored = JSON.parse(localStorage.getItem(key) ?? '')
  localStorage.setItem(key, JSON.stringify({...stored, organization: {uuid: harbour.uuid}}))
  expect(await getPersistedLoginState()).toMatchObject({organization: {uuid: forest.uuid}})
})

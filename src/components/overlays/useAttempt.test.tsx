import {renderHook} from '@testing-library/react'
import {AppState} from 'react-native'

import {inStore, makeScenario, signIn, store} from '@/backend/test-backend'
import {findLateFailure} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import {hideSystemMessage} from '@/state/system-message'
import {useAttempt} from './useAttempt'

const key = 'sending-form-error'
const fail = () => Promise.reject(new Error('No connection'))
const open = (thing: string) => renderHook(() => useAttempt({thing}), {wrapper: inStore})
const findFailure = () => findLateFailure(sessionHolder.getRoleIndependentUserId())

beforeEach(async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  vi.useFakeTimers({toFake: ['setTimeout']})
})

test('another try at the same ends a failure that nobody has seen', async () => {
  const {result, unmount} = open('first form')
  unmount()
  await result.current(key, fail)
  await vi.advanceTimersByTimeAsync(1_000)
  expect(findFailure()).toMatchObject({thing: 'first form'})

  await open('second form').result.current(key, async () => {})
  expect(findFailure()).toBeDefined()
  await open('first form').result.current(key, async () => {})
  expect(findFailure()).toBeUndefined()
})

test('whoever looks into another window before they can read it hears of it later', async () => {
  const state = vi.spyOn(AppState, 'currentState', 'get').mockReturnValue('active')
  await open('form').result.current(key, fail)
  await vi.advanceTimersByTimeAsync(500)
  state.mockReturnValue('background')
  await vi.advanceTimersByTimeAsync(10_000)
  expect(findFailure()).toBeDefined()
})

test.each([
  ['for long enough to read it', 'active', 1_500, false],
  ['only on their way out', 'active', 500, true],
  ['behind another window', 'background', 1_500, true],
] as const)('whoever was there %s', async (_, state, stay, isUnseen) => {
  vi.spyOn(AppState, 'currentState', 'get').mockReturnValue(state)
  const {result, unmount} = open('form')
  await result.current(key, fail)
  await vi.advanceTimersByTimeAsync(stay)
  unmount()
  // Its banner goes with a screen.
  store.dispatch(hideSystemMessage(key))
  await vi.advanceTimersByTimeAsync(2_000)
  expect(Boolean(findFailure())).toBe(isUnseen)
  await open('form').result.current(key, async () => {})
})

import {renderHook} from '@testing-library/react'

import {replaceOrganization} from '@/backend/session/session'
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {useRunningCall} from '@/navigation/running-call'
import {hideAlertsViewer, selectAlertsViewer} from '@/state/alerts-viewer'
import {noteFailure} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import {keepTellingFailures} from './tell-failure'

const {dispatch, getState} = store
const told = () => selectAlertsViewer(getState())
const wait = (seconds: number) => vi.advanceTimersByTimeAsync(1_000 * seconds)

let stop: () => void
let openHill: () => Promise<unknown>
beforeEach(async () => {
  await forgetEverybody()
  const {Ida, Harbour, Hill} = await makeScenario(
    {Harbour: {}, Hill: {}},
    {Ida: {worksIn: ['Harbour', 'Hill']}},
  )
  await signIn(Ida, Harbour)
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout', 'performance']})
  await wait(20)
  const userId = sessionHolder.getRoleIndependentUserId()
  const failure = {userId, organizationId: Harbour.uuid, title: ['Per Tester']}
  noteFailure({...failure, about: 'a message', group: 'Per'}, () => false, 0)
  await wait(2)
  stop = keepTellingFailures(store)
  openHill = () => replaceOrganization(Hill)
})
afterEach(() => {
  stop()
  vi.useRealTimers()
  dispatch(hideAlertsViewer())
})

test('a late failure waits until nobody types or presses, and comes until “Ok” is pressed', async () => {
  window.dispatchEvent(new KeyboardEvent('keydown'))
  await wait(9)
  expect(told().message).toBeUndefined()
  window.dispatchEvent(new Event('pointerdown'))
  await wait(1)
  expect(told().message).toBeUndefined()
  await wait(2)
  expect(told()).toMatchObject({title: 'Per Tester', message: 'Error. Try again.'})

  // A notification leads elsewhere, into the other clinic.
  dispatch(hideAlertsViewer())
  await openHill()
  await wait(1)
  expect(told().title).toMatch(/^Per Tester · Harbour/)

  told().buttons?.[0]?.onPress?.()
  dispatch(hideAlertsViewer())
  await wait(30)
  expect(told().message).toBeUndefined()
})

test.each([
  ['has arrived after all', true],
  ['has not arrived', false],
])('whether a message that %s is told, the server knows', async (_, hasArrived) => {
  const userId = sessionHolder.getRoleIndependentUserId()
  const failure = {userId, title: ['Per Tester'], about: 'a message', group: 'Per'}
  noteFailure({...failure, hasArrived: async () => hasArrived}, () => false, 0)
  await wait(30)
  expect(Boolean(told().title)).toBe(!hasArrived)
})

test('a late failure is told after a call, and never to the next person', async () => {
  const call = renderHook(() => useRunningCall('1', true))
  await wait(30)
  expect(told().message).toBeUndefined()
  call.unmount()
  await wait(1)
  expect(told().title).toBe('Per Tester')

  await forgetEverybody()
  vi.useRealTimers()
  const {Eva, Harbour} = await makeScenario({Harbour: {}}, {Eva: {worksIn: ['Harbour']}})
  await signIn(Eva, Harbour)
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout', 'performance']})
  await wait(30)
  expect(told().message).toBeUndefined()
})

/*
 * Checks when banners come and go, by driving `Banners` and `useAttempt` against one store that
 * the tests share. A test dispatches a message, moves fake time on and reads what stands on the
 * screen. A banner's time counts from when it is both raised and drawn, so the order of `show` and
 * `raise` matters. The last test draws no banner and looks at the store alone.
 */
import {NavigationRouteContext} from '@react-navigation/native'
import {act, fireEvent, render, renderHook, screen} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {ViolatedInvariantError} from '@/backend/guards/invariants'
import {useJustMoved} from '@/components/useJustMoved'
import {noOps} from '@/core/async/do-nothing'
import {configureI18n, type TextKey} from '@/core/translate'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {aboutPatient, hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {type Banner, Banners} from './Banners'
import {useAttempt} from './useAttempt'

const store = configureStore()
const inStore = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>

const onOtherScreen = ({children}: {children: ReactNode}) => (
  <NavigationRouteContext value={{key: 'other', name: 'Other'}}>{children}</NavigationRouteContext>
)

const show = (banner: Partial<Banner> = {}, individualId?: string) =>
  render(
    <Banners
      items={[{messageKey: 'deleted', text: '{name} is gone' as TextKey, ...banner}]}
      individualId={individualId}
    />,
    {wrapper: inStore},
  )

const raise = (name = 'Elsa', key = 'deleted') =>
  act(() => store.dispatch(showSystemMessage(key, {name})))
const wait = (time: number) => act(() => vi.advanceTimersByTime(time))
const shown = () => screen.queryByText(/is gone/)?.textContent

beforeAll(() => {
  configureI18n('/no-texts/{lng}', noOps)
})
beforeEach(() => {
  vi.useFakeTimers()
  // The store outlives a test, so a message left raised would show up in the next one.
  store.dispatch(resetApp())
})
afterEach(() => {})

test('rows below a banner take no press for a moment when it comes, and when it goes', () => {
  // Before any banner of another test.
  vi.setSystemTime(1e6)
  const drawList = (wrapper?: typeof onOtherScreen) =>
    renderHook(() => useJustMoved(['elsa']), {wrapper}).result.current
  // `list` has no route around it, just like the banners from `show`, so both share the undefined
  // screen key. `other` has a key of its own and must notice nothing.
  const [list, other] = [drawList(), drawList(onOtherScreen)]
  const isMoved = () => list.hasJustMoved('elsa')
  show()
  wait(1_000)
  expect(isMoved()).toBe(false)
  raise()
  expect(isMoved()).toBe(true)
  expect(other.hasJustMoved('elsa')).toBe(false)
  // One millisecond before the default 6,000 the banner still stands, but the moment after its
  // coming is over. The last millisecond removes it, and its cleanup notes a second shift.
  wait(5_999)
  expect(isMoved()).toBe(false)
  wait(1)
  expect(isMoved()).toBe(true)
})

test.each([
  ['by itself', {}, 6_000],
  ['after its own time', {dissolveAfter: 2_000}, 2_000],
])('a banner goes %s', (_, banner, time) => {
  show(banner)
  raise()
  wait(time - 1)
  expect(shown()).toBe('Elsa is gone')
  wait(1)
  expect(shown()).toBeUndefined()
})

test('one that stays goes when it is closed, and with its screen', () => {
  const stays = {stays: true, dismissable: true}
  const {unmount} = show(stays)
  raise()
  wait(3_600_000)
  fireEvent.click(screen.getByRole('button'))
  expect(shown()).toBeUndefined()

  raise()
  expect(shown()).toBeDefined()
  // Unmounting hides the message in the store, too. Only drawing the screen again can prove that.
  unmount()
  show(stays)
  expect(shown()).toBeUndefined()
})

test('raised before its screen opens, a banner shows there for its full time', () => {
  raise()
  // Longer than a banner's whole time, but no timer runs until one is drawn. Of its 6 seconds, 5
  // are then used up.
  wait(10_000)
  show()
  wait(5_000)
  expect(shown()).toBeDefined()
})

test('raised again, a banner stays no longer; once hidden, it starts afresh', () => {
  show()
  raise()
  wait(4_000)
  // For a success this doesn't restart the timer, which ends 6 seconds after the first raise: 4 +
  // 2.
  raise()
  wait(2_000)
  expect(shown()).toBeUndefined()

  raise()
  wait(4_000)
  // Takes the banner down and its timer with it. Otherwise the old timer would end the new banner
  // after 2 seconds.
  act(() => store.dispatch(hideSystemMessage('deleted')))
  raise()
  wait(5_000)
  expect(shown()).toBeDefined()
})

test('a failure that comes again is told for its full time', () => {
  show({look: 'error'})
  raise()
  wait(4_000)
  // With the look of an error, a new raise restarts the timer, so this one goes 10 seconds after
  // the first, not 6.
  raise('Karim')
  wait(5_999)
  expect(shown()).toBe('Karim is gone')
  wait(1)
  expect(shown()).toBeUndefined()
})

test('what is about one patient never stands beside another', () => {
  show({}, 'theo')
  raise('Elsa', aboutPatient('deleted', 'elsa'))
  expect(shown()).toBeUndefined()
  raise('Theo', aboutPatient('deleted', 'theo'))
  expect(shown()).toBe('Theo is gone')
})

test('an attempt tells its failure where somebody sees it, and a new one takes the old banner away', async () => {
  const isRaised = () => Boolean(store.getState().systemMessage.data.failed)
  const {result, unmount} = renderHook(useAttempt, {wrapper: inStore})
  const attempt = (failure?: Error) =>
    result.current('failed', async () => {
      // The banner of an earlier failure must be gone before the action starts, not just once it
      // succeeds.
      expect(isRaised()).toBe(false)
      if (failure) throw failure
      return 'done'
    })

  expect(await attempt(new Error('No connection'))).toBeUndefined()
  expect(isRaised()).toBe(true)
  expect(await attempt()).toBe('done')
  // This kind of error raises no banner, and the attempt still doesn't reject.
  await attempt(new ViolatedInvariantError('Another workspace is open'))
  expect(isRaised()).toBe(false)
  // The unmount comes before the failure is handled, so nobody is left to see a banner.
  const late = attempt(new Error('No connection'))
  unmount()
  await late
  expect(isRaised()).toBe(false)
})

/*
 * Checks how long a `SystemMessage` stays and what takes it away, with fake timers and one store
 * for the whole run. Tests raise the message through the store, as a screen would, and then look
 * both at what is drawn and at what is still raised.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import type {ComponentProps} from 'react'
import {Provider} from 'react-redux'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {SystemMessage} from './SystemMessage'

const store = configureStore()

const show = (props: Partial<ComponentProps<typeof SystemMessage>> = {}) =>
  render(
    <Provider store={store}>
      <SystemMessage messageKey="copied" message="Copied" {...props} />
    </Provider>,
  )

const raise = () => act(() => store.dispatch(showSystemMessage('copied')))
const wait = (time: number) => act(() => vi.advanceTimersByTime(time))
const isShown = () => screen.queryByText('Copied') !== null
/**
 * Tells more than `isShown` once the component is unmounted: nothing is drawn then, but the
 * message may still be raised.
 */
const isRaised = () => store.getState().systemMessage.data.copied

beforeAll(() => {
  configureI18n('/no-texts/{lng}', noOps)
})
beforeEach(() => {
  vi.useFakeTimers()
  store.dispatch(resetApp())
})
afterEach(() => {
  vi.useRealTimers()
})

test.each([
  ['by itself', {}, 6_000],
  ['after its own time', {dissolveAfter: 2_000}, 2_000],
])('a banner goes %s', (_, props, time) => {
  show(props)
  raise()
  wait(time - 1)
  expect(isShown()).toBe(true)
  wait(1)
  expect(isShown()).toBe(false)
})

test.each([
  ['sticky', {sticky: true, dissolveAfter: 2_000}],
  ['without an end', {dissolveAfter: -1}],
])('a banner that is %s outlives time and its screen', (_, props) => {
  // `sticky` passes 0 as the time, which overrules the 2,000, and -1 isn't above 0 either. So
  // there is neither a timer nor a cleanup that hides the message.
  const {unmount} = show(props)
  raise()
  wait(3_600_000)
  expect(isShown()).toBe(true)
  unmount()
  expect(isRaised()).toBe(true)
})

test('raised before its screen opens, a banner shows there for its full time', () => {
  raise()
  wait(10_000)
  const {unmount} = show()
  wait(5_000)
  expect(isShown()).toBe(true)
  // One second is left, yet a banner that dissolves takes its message along when it goes.
  unmount()
  expect(isRaised()).toBe(false)
})

test('raised again, a banner stays no longer; once hidden, it starts afresh', () => {
  show()
  raise()
  wait(4_000)
  // The message was visible already, so the effect doesn't run again and the first timer goes on.
  raise()
  wait(2_000)
  expect(isShown()).toBe(false)

  raise()
  wait(4_000)
  // Ends the visibility, which clears the timer with 2 seconds left; the next raise starts a full
  // one.
  act(() => store.dispatch(hideSystemMessage('copied')))
  raise()
  wait(5_000)
  expect(isShown()).toBe(true)
})

test('the close button hides the banner and then tells the screen', () => {
  // The check sits inside the handler to prove the order: the message has left the store before
  // the screen is told.
  const handleDismiss = vi.fn(() => expect(isRaised()).toBe(false))
  show({sticky: true, dismissable: true, handleDismiss})
  raise()
  fireEvent.click(screen.getByRole('button'))
  expect(isShown()).toBe(false)
  expect(handleDismiss).toHaveBeenCalledOnce()
})

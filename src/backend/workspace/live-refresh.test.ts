import {act, renderHook} from '@testing-library/react'

import {eventsService} from '@/core/async/events'
import {useDataMessages, useForegroundInterval} from './live-refresh'

test('a screen hears data messages with its latest handler, while it is open', () => {
  const [first, latest] = [vi.fn(), vi.fn()]
  const send = (data?: Record<string, unknown>) =>
    eventsService.emit('MESSAGING_FOREGROUND_MESSAGE', {data})
  const {rerender, unmount} = renderHook(useDataMessages, {initialProps: first})
  rerender(latest)
  const message = {isDataMessage: 'false', eventType: 'INDIVIDUAL_ADDED'}
  send(message)
  send({eventType: 'INDIVIDUAL_ADDED'})
  send()
  unmount()
  send(message)
  expect(first).not.toHaveBeenCalled()
  expect(latest.mock.calls).toEqual([[message]])
})

test('an interval runs at once in the browser, and only while it is on and the app in front', () => {
  vi.useFakeTimers()
  const show = (state: string) => {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state as never)
    act(() => document.dispatchEvent(new Event('visibilitychange')))
  }
  try {
    let calls = 0
    // A new function at each drawing must not start the interval anew.
    const run = (isEnabled: boolean) =>
      useForegroundInterval({handler: () => calls++, timeout: 1000, isEnabled})
    const {rerender} = renderHook(run, {initialProps: false})
    vi.advanceTimersByTime(2000)
    expect(calls).toBe(0)
    rerender(true)
    rerender(true)
    expect(calls).toBe(1)
    vi.advanceTimersByTime(2000)
    expect(calls).toBe(3)
    show('hidden')
    vi.advanceTimersByTime(2000)
    expect(calls).toBe(3)
    show('visible')
    expect(calls).toBe(4)
  } finally {
    vi.useRealTimers()
  }
})

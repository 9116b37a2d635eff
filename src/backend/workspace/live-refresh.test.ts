/*
 * Renders two hooks on their own and drives them from outside: useDataMessages by events on
 * eventsService, useReturn by visibilitychange on the document.
 */
import {renderHook} from '@testing-library/react'

import {noOps} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {timeout} from '@/core/async/timeout'
import {useDataMessages, useReturn} from './live-refresh'

test('a screen hears data messages with its latest handler, while it is open', () => {
  const [first, latest] = [vi.fn(), vi.fn()]
  const send = (data?: Record<string, unknown>) =>
    eventsService.emit('MESSAGING_FOREGROUND_MESSAGE', {data})
  const {rerender, unmount} = renderHook(useDataMessages, {initialProps: first})
  rerender(latest)
  // The text 'false' still counts as a data message. The next one lacks the field and is dropped,
  // as is the one without data.
  const message = {isDataMessage: 'false', eventType: 'INDIVIDUAL_ADDED'}
  send(message)
  send({eventType: 'INDIVIDUAL_ADDED'})
  send()
  unmount()
  send(message)
  expect(first).not.toHaveBeenCalled()
  expect(latest.mock.calls).toEqual([[message]])
})

test('whoever comes and goes quickly starts one load after another, and the last sees all', async () => {
  let answer: () => void = noOps
  const load = vi.fn(
    () =>
      new Promise<void>(resolve => {
        answer = resolve
      }),
  )
  renderHook(useReturn, {initialProps: load})
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))
  comeBack()
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(1))
  // All five fall into the first load. The first queued turn clears the mark and loads, the other
  // four find it cleared: two loads, not six.
  for (let times = 0; times < 5; times++) comeBack()
  answer()
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(2))
  answer()
  // Gives a wrong third load time to show up.
  await timeout(20)
  expect(load).toHaveBeenCalledTimes(2)
})

import {renderHook} from '@testing-library/react'

import {eventsService} from '@/core/async/events'
import {useDataMessages} from './live-refresh'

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

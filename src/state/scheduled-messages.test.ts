/*
 * Applies one change to a fetched list of two messages and compares the resulting times in order.
 */
import type {ScheduledMessage} from '@/api-clients/scheduling'
import {
  scheduledMessageCreated,
  scheduledMessageDeleted,
  scheduledMessagesFetched,
  scheduledMessagesReducer,
  scheduledMessageUpdated,
} from './scheduled-messages'

/**
 * The time doubles as the id unless one is given: at('08:00', '09:00') is the message of 09:00
 * moved to 08:00.
 */
const at = (time: string, scheduleId = time) =>
  ({scheduleId, scheduledTimestamp: `2030-05-01 ${time}`}) as ScheduledMessage

test.each([
  ['a new message is sorted in', scheduledMessageCreated(at('10:00')), '09:00 10:00 11:00'],
  ['a changed one goes last', scheduledMessageUpdated(at('08:00', '09:00')), '11:00 08:00'],
  ['a deleted one is gone', scheduledMessageDeleted('09:00'), '11:00'],
])('%s', (_, action, expected) => {
  const fetched = scheduledMessagesFetched([at('09:00'), at('11:00')])
  // Starting from undefined makes the reducer begin with its own empty list.
  const {messageList} = [fetched, action].reduce(scheduledMessagesReducer, undefined) ?? {}
  expect(messageList?.map(m => m.scheduledTimestamp.slice(-5)).join(' ')).toBe(expected)
})

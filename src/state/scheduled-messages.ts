/*
 * Holds the scheduled messages as one list that a fetch replaces and single changes adjust. Each
 * handler builds its result through withList, which also clears the error and loading fields.
 * Lists are rebuilt, not altered in place, so the former state stays as it was.
 */
import type {ScheduledMessage} from '@/api-clients/scheduling'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

const withList = (messageList: ScheduledMessage[]) => ({
  messageList,
  error: false,
  errorDetails: {},
  loading: false,
})
const without = (messages: ScheduledMessage[], removedId: string) =>
  messages.filter(({scheduleId}) => scheduleId !== removedId)

/**
 * Compares the timestamps as text, so they need one common form with leading zeros: '2030-05-01
 * 09:00' comes before '2030-05-01 10:00'.
 */
const byTime = (a: ScheduledMessage, b: ScheduledMessage) => {
  if (a.scheduledTimestamp === b.scheduledTimestamp) return 0
  return a.scheduledTimestamp < b.scheduledTimestamp ? -1 : 1
}

/** What will be posted to the patient whose details are open. */
export const scheduledMessagesReducer = createReducer(withList([]), {
  // Keeps the order in which the messages were fetched; the list is sorted when one is created.
  SCHEDULED_MESSAGES_FETCHED: (_, {messages}: {messages: ScheduledMessage[]}) => withList(messages),
  // sort works in place, so it gets the new array and not the one in the state.
  SCHEDULED_MESSAGE_CREATED: ({messageList}, {message}: {message: ScheduledMessage}) =>
    withList([...messageList, message].sort(byTime)),
  // A changed message goes last, whatever its time.
  SCHEDULED_MESSAGE_UPDATED: ({messageList}, {message}: {message: ScheduledMessage}) =>
    withList([...without(messageList, message.scheduleId), message]),
  SCHEDULED_MESSAGE_DELETED: ({messageList}, {messageId}: {messageId: string}) =>
    withList(without(messageList, messageId)),
})

export const scheduledMessagesFetched = (messages: ScheduledMessage[]) => ({
  type: 'SCHEDULED_MESSAGES_FETCHED',
  payload: {messages},
})
export const scheduledMessageCreated = (message: ScheduledMessage) => ({
  type: 'SCHEDULED_MESSAGE_CREATED',
  payload: {message},
})
export const scheduledMessageUpdated = (message: ScheduledMessage) => ({
  type: 'SCHEDULED_MESSAGE_UPDATED',
  payload: {message},
})
export const scheduledMessageDeleted = (messageId: string) => ({
  type: 'SCHEDULED_MESSAGE_DELETED',
  payload: {messageId},
})

export const selectScheduledMessages = (state: RootState) => state.scheduledMessages

import type {MessageRecord} from '@/api-clients/chat-messages'
import type {Message} from '@/state/records/message'

/** Leaves out those that the server can't tell the author of. */
export const messagesResponseConverter = (records: MessageRecord[]): Message[] =>
  records.flatMap(({messageId, createdBy, ...message}) =>
    createdBy ? {...message, id: messageId, createdBy} : [],
  )

/** Sorts in place. Times are texts in the one form that sorts by itself. */
export const sortMessagesByTimeDescending = (messages: Message[]) =>
  messages.sort((a, b) => Number(a.createdAt < b.createdAt) - Number(a.createdAt > b.createdAt))

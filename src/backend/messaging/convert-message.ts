import type {Message} from '@/state/records/message'

/** A message as the server sends it. One that the server can't tell the author of has none. */
type MessageRecord = Omit<Message, 'id' | 'createdBy' | 'failed'> & {
  messageId: string
  createdBy?: Message['createdBy']
}
export interface MessagesResponse {
  messages?: MessageRecord[]
}

export const messagesResponseConverter = (response?: MessagesResponse | null): Message[] =>
  (response?.messages ?? []).flatMap(({messageId, createdBy, ...message}) =>
    createdBy ? {...message, id: messageId, createdBy} : [],
  )

/** Sorts in place. Times are texts in the one form that sorts by itself. */
export const sortMessagesByTimeDescending = (messages: Message[]) =>
  messages.sort((a, b) => Number(a.createdAt < b.createdAt) - Number(a.createdAt > b.createdAt))

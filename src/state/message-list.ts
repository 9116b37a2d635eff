import type {Message} from './records/message'

// Changes to a conversation, whose newest message comes first.

export interface Replacement {
  oldMessage: Message
  newMessage: Message
}

/** The new copy of a message goes to the newest end. Nothing changes when the old one isn't there any more. */
export const replaceMessage = (messages: Message[], {oldMessage, newMessage}: Replacement) => {
  const others = messages.filter(({id}) => id !== oldMessage.id)
  return others.length < messages.length ? [newMessage, ...others] : messages
}

export interface NewMessages {
  messages: Message[]
  /** The local copies of those among them that were written on this device. */
  replacedIds?: string[]
}

/** Everybody sees the same order: that in which the server got the messages. */
export const addNewMessages = (older: Message[], {messages, replacedIds = []}: NewMessages) => [
  ...messages,
  ...older.filter(({id}) => !replacedIds.includes(id)),
]

/** Drops what is older than the message with this id. */
export const cutAfter = (messages: Message[], id: string) => {
  const index = messages.findIndex(message => message.id === id)
  return index < 0 ? messages : messages.slice(0, index + 1)
}

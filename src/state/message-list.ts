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

/** The server's copy of an upload takes the place of the local one. */
export const replaceUpload = (messages: Message[], uploaded: Message) => {
  const description = uploaded.attachment?.description
  if (!description?.includes('unique-attachment-identifier-')) return messages
  const local = messages.find(({attachment}) => attachment?.description === description)
  return messages.map(message => (message === local ? uploaded : message))
}

/** Drops what is older than the message with this id. */
export const cutAfter = (messages: Message[], id: string) => {
  const index = messages.findIndex(message => message.id === id)
  return index < 0 ? messages : messages.slice(0, index + 1)
}

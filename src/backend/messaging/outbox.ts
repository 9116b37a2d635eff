import {untilSettled} from '@/core/async/until-settled'
import type {Message} from '@/state/records/message'
import {
  beginning,
  type ChatMemory,
  forgetChats,
  memoryOf,
  type OutgoingMessage,
} from './chat-memory'
import type {FileToUpload} from './chat-messages'
import type {Chat} from './chats'
import {keepUnsent, removeAllUnsent, removeUnsent, takeUnsent} from './unsent-messages'

// A message stays in the outbox until the server shows it: the answer to its sending may be lost on the way, and tells
// no id. So the server's copy is known by what it holds.

/** The clocks of device and server differ a little. */
const shortlyBefore = (time: string) => new Date(Date.parse(time) - 10_000).toISOString()

export const addToOutbox = (chat: Chat, message: Message, file?: FileToUpload) => {
  const {key, newest, hasFirstPage, outbox} = memoryOf(chat)
  const unsent = {
    id: message.id,
    chat: key,
    message,
    file,
    after: hasFirstPage || newest > beginning ? newest : shortlyBefore(message.createdAt),
  }
  const added: OutgoingMessage = {...unsent, state: 'sending', kept: keepUnsent(unsent)}
  outbox.push(added)
  return added
}

const isCopy = ({text, attachment, createdAt}: Message, {message, after}: OutgoingMessage) =>
  message.attachment
    ? message.attachment.description === attachment?.description
    : message.text === text && createdAt > after

/** Of several equal texts, the server has most likely those that it has confirmed. */
const mostLikelyFirst = ['sent', 'sending', 'failed']

/**
 * Takes out the message whose copy the server shows here, if there is one. What else has the same words may still be on
 * its way, or has failed: only a newer copy settles that.
 */
export const takeFromOutbox = (memory: ChatMemory, shown: Message) => {
  const copies = memory.outbox.filter(outgoing => isCopy(shown, outgoing))
  const found = mostLikelyFirst.flatMap(state => copies.filter(copy => copy.state === state))[0]
  if (!found) return undefined
  memory.outbox = memory.outbox.filter(outgoing => outgoing !== found)
  removeUnsent(found.id)
  for (const other of copies) {
    if (other === found) continue
    other.after = shown.createdAt
    const {id, chat, message, file, after} = other
    if (other.state !== 'sent') keepUnsent({id, chat, message, file, after})
  }
  return found
}

/** Brings back, as failed, what was under way when the app was closed. */
export const restoreOutbox = async (memory: ChatMemory) => {
  if (memory.hasRestoredOutbox) return
  memory.hasRestoredOutbox = true
  const unsent = await takeUnsent(memory.key)
  const restored = unsent
    .filter(({id}) => !memory.outbox.some(outgoing => outgoing.id === id))
    .map(left => ({
      ...left,
      message: {...left.message, failed: true},
      state: 'failed' as const,
      settled: untilSettled(Date.parse(left.message.createdAt)),
    }))
  memory.outbox = [...restored, ...memory.outbox]
}

/** For a logout: nothing that waits to be sent is for whoever comes next. Without a login, everybody's goes. */
export const emptyOutbox = (login?: string | null) => {
  forgetChats()
  return removeAllUnsent(login)
}

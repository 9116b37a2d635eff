import {toServerTime} from '@/backend/guards/create-once'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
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

const keep = ({kept, settled, ...unsent}: OutgoingMessage) => keepUnsent(unsent)

/**
 * After a reload, the copy of a text that was sent would be taken for that of an equal one that wasn't. Beside such a one it
 * stays on the device, too.
 */
const keepBesideEqual = (outbox: OutgoingMessage[]) => {
  const unsent = outbox.filter(({state}) => state !== 'sent').map(({message}) => message.text)
  for (const outgoing of outbox) {
    const {state, file, message} = outgoing
    if (state === 'sent' && !file && unsent.includes(message.text)) keep(outgoing)
  }
}

export const addToOutbox = (chat: Chat, message: Message, file?: FileToUpload) => {
  const {key, newest, hasFirstPage, outbox} = memoryOf(chat)
  const added: OutgoingMessage = {
    id: message.id,
    chat: key,
    message,
    file,
    state: 'sending',
    after: newest,
    // What is loaded tells it better than a clock.
    writtenAt: hasFirstPage || newest > beginning ? undefined : message.createdAt,
  }
  added.kept = keep(added)
  outbox.push(added)
  keepBesideEqual(outbox)
  return added
}

export const noteSent = (chat: Chat, outgoing: OutgoingMessage) => {
  outgoing.state = 'sent'
  removeUnsent(outgoing.id)
  keepBesideEqual(memoryOf(chat).outbox)
}

/** Before copies are looked for: one that is older than the writing belongs to an earlier message in the same words. */
export const dateOutbox = async (memory: ChatMemory) => {
  if (!memory.outbox.some(({writtenAt}) => writtenAt)) return
  // No clock is exact, so a little earlier. Without the server's, this device's must do: the conversation can't wait.
  const difference = await withOrganizationInvariant(toServerTime(-100).catch(() => -10_000))
  for (const outgoing of memory.outbox) {
    if (!outgoing.writtenAt) continue
    const written = new Date(Date.parse(outgoing.writtenAt) + difference).toISOString()
    if (written > outgoing.after) outgoing.after = written
    outgoing.writtenAt = undefined
  }
}

const isCopy = ({text, attachment, createdAt}: Message, {message, after}: OutgoingMessage) =>
  message.attachment
    ? message.attachment.description === attachment?.description
    : message.text === text && createdAt > after

/** Of several equal texts, the server has most likely those that it has confirmed. */
const mostLikelyFirst = ['sent', 'sending', 'failed']

/** Of what was written here, what the server's message may be, the most likely first. */
export const findCopies = (outbox: OutgoingMessage[], shown: Message) => {
  const copies = outbox.filter(outgoing => isCopy(shown, outgoing))
  return mostLikelyFirst.flatMap(state => copies.filter(copy => copy.state === state))
}

/**
 * Takes out the message whose copy the server shows here, if there is one. What else has the same words may still be on
 * its way, or has failed: only a newer copy settles that.
 */
export const takeFromOutbox = (memory: ChatMemory, shown: Message) => {
  const copies = findCopies(memory.outbox, shown)
  const [found] = copies
  if (!found) return undefined
  memory.outbox = memory.outbox.filter(outgoing => outgoing !== found)
  removeUnsent(found.id)
  for (const other of copies) {
    if (other === found) continue
    other.after = shown.createdAt
    if (other.state !== 'sent') keep(other)
  }
  keepBesideEqual(memory.outbox)
  return found
}

/** Takes out what the server has, though the page that it shows may only have newer ones. */
export const dropSent = (memory: ChatMemory, sent: OutgoingMessage[]) => {
  memory.outbox = memory.outbox.filter(outgoing => !sent.includes(outgoing))
  for (const {id} of sent) removeUnsent(id)
}

/** Brings back, as failed, what was under way when the app was closed. Gives what had been sent by then. */
export const restoreOutbox = async (memory: ChatMemory) => {
  if (memory.hasRestoredOutbox) return []
  memory.hasRestoredOutbox = true
  const unsent = await takeUnsent(memory.key)
  const restored = unsent
    .filter(({id}) => !memory.outbox.some(outgoing => outgoing.id === id))
    .map((left): OutgoingMessage => {
      const {state, message} = left
      if (state === 'sent') return {...left, state}
      const settled = untilSettled(Date.parse(message.createdAt))
      return {...left, message: {...message, failed: true}, state: 'failed', settled}
    })
  memory.outbox = [...restored, ...memory.outbox]
  return restored.filter(({state}) => state === 'sent')
}

/** For a logout: nothing that waits to be sent is for whoever comes next. Without a login, everybody's goes. */
export const emptyOutbox = (login?: string | null) => {
  forgetChats()
  return removeAllUnsent(login)
}

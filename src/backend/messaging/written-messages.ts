import type {Message} from '@/state/records/message'
import {beginning, type ChatMemory, memoryOf, type WrittenMessage} from './chat-memory'
import type {FileToUpload} from './chat-messages'
import type {Chat} from './chats'
import {keepUnsent, removeUnsent, takeUnsent} from './unsent-messages'

// Servers give messages ids of their own, so what was written here is known again by what it holds.

/** The clocks of device and server differ a little. */
const shortlyBefore = (time: string) => new Date(Date.parse(time) - 10_000).toISOString()

export const rememberWritten = (chat: Chat, message: Message, file?: FileToUpload) => {
  const {key, newest, written} = memoryOf(chat)
  const unsent = {
    id: message.id,
    chat: key,
    message,
    file,
    after: newest === beginning ? shortlyBefore(message.createdAt) : newest,
  }
  const added: WrittenMessage = {...unsent, state: 'sending'}
  written.push(added)
  keepUnsent(unsent)
  return added
}

const isSame = ({text, attachment, createdAt}: Message, {message, after}: WrittenMessage) =>
  message.attachment
    ? message.attachment.description === attachment?.description
    : message.text === text && createdAt > after

const byCertainty = {sent: 0, sending: 1, failed: 2}

/** Finds the written message that the server shows here, and waits for it no more. */
export const recognise = (memory: ChatMemory, shown: Message) => {
  const [found] = memory.written
    .filter(written => isSame(shown, written))
    .sort((one, other) => byCertainty[one.state] - byCertainty[other.state])
  if (!found) return undefined
  memory.written = memory.written.filter(written => written !== found)
  removeUnsent(found.id)
  return found
}

/** Brings back what an earlier run of the app has left unsent. */
export const restoreUnsent = async (memory: ChatMemory) => {
  if (memory.hasTakenUnsent) return
  memory.hasTakenUnsent = true
  const unsent = await takeUnsent(memory.key)
  const restored = unsent
    .filter(({id}) => !memory.written.some(written => written.id === id))
    .map(left => ({...left, message: {...left.message, failed: true}, state: 'failed' as const}))
  memory.written = [...restored, ...memory.written]
}

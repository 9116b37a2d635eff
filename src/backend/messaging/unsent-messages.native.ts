import {createQueue} from '@/core/async/queue'
import {createStorageEntry} from '@/core/device/storage-entry'
import type {UnsentMessage} from './unsent-message'

// What is being sent when the phone ends the app.

const entry = createStorageEntry<Record<string, UnsentMessage>>('unsentMessages')
const inTurn = createQueue()

const read = async () => ((await entry.get()) ?? {}) as Record<string, UnsentMessage>

export const keepUnsent = (message: UnsentMessage) =>
  inTurn(async () => entry.set({...(await read()), [message.id]: message}))

export const removeUnsent = (id: string) =>
  inTurn(async () => {
    const {[id]: _, ...others} = await read()
    await entry.set(others)
  })

/** A phone's app has no other tabs, in which somebody else could be writing. */
export const removeAllUnsent = (_login?: string | null) => inTurn(entry.remove)

/** Those of a conversation that the app has left when it ended. */
export const takeUnsent = async (chat: string) =>
  Object.values(await inTurn(read)).filter(message => message.chat === chat)

import {sessionHolder} from '@/state/store/session-holder'
import type {Chat} from './chats'
import type {UnsentMessage} from './unsent-message'

/** A message that was written on this device, until the server shows it. */
export interface WrittenMessage extends UnsentMessage {
  state: 'sending' | 'sent' | 'failed'
}

/** What the device knows of a conversation beside the list in the store. */
export interface ChatMemory {
  key: string
  /** Until the first page has arrived. */
  isMissing: boolean
  firstPage?: Promise<void>
  /** The times of the outermost messages that the server has sent. */
  oldest: string
  newest: string
  isPaging: boolean
  isRefreshing: boolean
  /** Something has happened since the refresh that runs asked for news. */
  isOutdated: boolean
  /** Oldest first. */
  written: WrittenMessage[]
  hasTakenUnsent: boolean
}

/** Before all messages: whatever the clock of this device says, none is missed. */
export const beginning = new Date(0).toISOString()

const memories = new Map<string, ChatMemory>()

/** Everybody who signs in has an own one. */
export const memoryOf = ({id}: Chat) => {
  const key = `${sessionHolder.getUserId()}:${id}`
  const memory = memories.get(key) ?? {
    key,
    isMissing: true,
    oldest: beginning,
    newest: beginning,
    isPaging: false,
    isRefreshing: false,
    isOutdated: false,
    written: [],
    hasTakenUnsent: false,
  }
  memories.set(key, memory)
  return memory
}

import type {Failure} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import type {Chat} from './chats'
import type {UnsentMessage} from './unsent-message'

/** A message that was written here, and that no answer of the server has shown yet. */
export interface OutgoingMessage extends UnsentMessage {
  state: 'sending' | 'sent' | 'failed'
  /** Settles when it outlives a closed page. */
  kept?: Promise<unknown>
  /** Settles when the request of a closed page has had its time. */
  settled?: Promise<unknown>
}

/** How far a conversation is loaded. Its messages themselves are in the store. */
export interface ChatMemory {
  key: string
  hasFirstPage: boolean
  /** While it is asked for. */
  firstPage?: Promise<void>
  /** The store has all messages between these two times, which are the server's. */
  oldest: string
  newest: string
  isLoadingOlder: boolean
  /** While the server is asked for what is newer. */
  refresh?: Promise<void>
  /** Something has happened since that refresh began, so another must follow. */
  needsRefresh: boolean
  /** How many screens show it. */
  viewers: number
  /** Something has been loaded that nobody has looked at yet. */
  hasUnseen: boolean
  /** Its name, and where it is, as of its last opening: later, somebody else's may be on the screen. */
  place?: Pick<Failure, 'title' | 'organizationId'>
  /** Oldest first. */
  outbox: OutgoingMessage[]
  /** The outbox also has what was left in it when the app was closed. */
  hasRestoredOutbox: boolean
}

/** Before all messages: whatever the clock of this device says, none is missed. */
export const beginning = new Date(0).toISOString()

const memories = new Map<string, ChatMemory>()

/** Everybody who signs in has an own one. */
export const memoryOf = ({id}: Chat) => {
  const key = `${sessionHolder.getUserId()}:${id}`
  const memory = memories.get(key) ?? {
    key,
    hasFirstPage: false,
    oldest: beginning,
    newest: beginning,
    isLoadingOlder: false,
    needsRefresh: false,
    viewers: 0,
    hasUnseen: false,
    outbox: [],
    hasRestoredOutbox: false,
  }
  memories.set(key, memory)
  return memory
}

export const forgetChats = () => memories.clear()

import type {Message} from '@/state/records/message'
import type {FileToUpload} from './chat-messages'

/** A message that the server hasn't shown yet. */
export interface UnsentMessage {
  id: string
  /** Whose conversation it belongs to, and which. */
  chat: string
  message: Message
  file?: FileToUpload
  /** Unknown for one that an earlier version of the app has left. */
  state?: 'sending' | 'sent' | 'failed'
  /** The server's copy is newer than this. */
  after: string
  /** By this device's clock, as long as that hasn't been held against the server's. */
  writtenAt?: string
}

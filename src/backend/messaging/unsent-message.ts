import type {Message} from '@/state/records/message'
import type {FileToUpload} from './chat-messages'

/** A message that may not have reached the server. */
export interface UnsentMessage {
  id: string
  /** Whose conversation it belongs to, and which. */
  chat: string
  message: Message
  file?: FileToUpload
  /** The server's copy is newer than this. */
  after: string
}

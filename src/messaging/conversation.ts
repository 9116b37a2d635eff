import type {Contact} from '@/state/records/contact'
import type {Message, MessageAuthor} from '@/state/records/message'

/** In which of the conversations messages are shown: that decides where they stand and what can be done in them. */
export interface Conversation {
  /** Whose messages stand at the right. */
  isSender: (author: MessageAuthor) => boolean
  isSenderColleague: (author: MessageAuthor) => boolean
  /** Names stand under the bubbles at the right. Otherwise they stand under those at the left. */
  multipleSenders: boolean
  currentContact?: Contact
  resend: (message: Message) => void
  /** Sends the answer that a link in a message holds ready. */
  reply?: (text: string) => void
}

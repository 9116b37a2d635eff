import type {AttachmentRecord, MessageRecord} from '@/api-clients/chat-messages'
import type {Contact} from './contact'

/** One chat message. Conversations hold them newest first. */
export interface Message extends Omit<MessageRecord, 'messageId' | 'createdBy' | 'attachment'> {
  /** The server's id, or one made on this device for a message that was sent from it. */
  id: string
  /** The id under which it was sent from here: the list knows its row by that. */
  rowId?: string
  createdBy: MessageAuthor
  attachment?: MessageAttachment
  /** The sending failed; a tap sends it again. */
  failed?: boolean
}

export type MessageAuthor = Pick<Contact, 'id' | 'type' | 'firstName' | 'lastName'>

export interface MessageAttachment extends AttachmentRecord {
  /** The file on this device while it is sent, then `attachmentLink`, too. */
  localUri?: string
  /** Made from a link in the text, which is `attachmentLink`: the server has no file for it. */
  isSynthetic?: boolean
}

import type {Contact} from './contact'

/** One chat message. Conversations hold them newest first. */
export interface Message {
  /** The server's id, or one made on this device for a message that was sent from it. */
  id: string
  createdAt: string
  createdBy: MessageAuthor
  /** Markdown. */
  text?: string
  type?: MessageType
  meta?: MessageMeta
  attachment?: MessageAttachment
  /** Where it was written; "server" for a message that the server made itself. */
  device?: string
  /** The sending failed; a tap sends it again. */
  failed?: boolean
}

export type MessageAuthor = Pick<Contact, 'id' | 'type' | 'firstName' | 'lastName'>

export type MessageType = 'TEXT' | 'ARTICLE' | 'READ_RECEIPT_CONFIRMATION' | 'TEMPLATE'

export interface MessageAttachment {
  name?: string
  /** Given with the upload and kept by the server: tells which local copy the server's copy replaces. */
  description?: string
  /** A path on the server, a whole address when `isSynthetic`, or the local file while it is sent. */
  attachmentLink?: string
  attachmentId?: string
  encodedName?: string
  /** MIME type. */
  type: string
  localUri?: string
  /** Made from a link in the text, so the server has no file for it. */
  isSynthetic?: boolean
}

export interface MessageMeta {
  readReceipt?: 'requested' | 'confirmed'
  originalCreatedAt?: string
  readReceiptConfirmedAt?: string
  readReceiptIndividualFirstName?: string
  readReceiptIndividualLastName?: string
  readReceiptRepresentativeFirstName?: string
  readReceiptRepresentativeLastName?: string
  isAutomaticallySentByZuvo?: boolean
  templateType?: string
  title?: string
  dateTime?: string
  location?: string
  participants?: string
  type?: string
  sharedTemplatedMessageId?: string
}

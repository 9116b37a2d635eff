import {flag, listOf, memberOf, model, number, optional, plain, text} from './codec'
import {
  asFile,
  createApi,
  inBody,
  inForm,
  inQuery,
  nullBody,
  operation,
  servedPath,
} from './operation'

// Two kinds of conversation: that of a workspace with one patient, and that of a group of colleagues.

export type MessageType = 'TEXT' | 'ARTICLE' | 'READ_RECEIPT_CONFIRMATION' | 'TEMPLATE'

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

/** A file that was sent. */
export interface AttachmentRecord {
  name?: string
  /** Given with the upload and kept by the server: tells which local copy the server's copy replaces. */
  description?: string
  /** A path on the server. */
  attachmentLink?: string
  attachmentId?: string
  encodedName?: string
  /** MIME type. */
  type: string
}

export interface MessageRecord {
  messageId: string
  createdAt: string
  /** One that the server can't tell the author of has none. */
  createdBy?: {
    id: string
    type: 'representative' | 'individual'
    firstName: string
    lastName: string
  }
  /** Markdown. */
  text?: string
  type?: MessageType
  meta?: MessageMeta
  attachment?: AttachmentRecord
  /** Where it was written; "server" for a message that the server made itself. */
  device?: string
}

const page = {
  maxCount: optional(inQuery(number)),
  /** Both times are exclusive. */
  toTime: optional(inQuery(text)),
  fromTime: optional(inQuery(text)),
}
const Messages = memberOf('messages', listOf(plain<MessageRecord>()))

const withPatient = {organizationId: inQuery(text), individualId: inQuery(text)}
const newFile = {file: asFile, description: inForm(text)}

export class ChatMessagesApi extends createApi({
  getMessages: operation('GET /groups/messages', {...withPatient, ...page}, Messages),
  sendMessage: operation('POST /groups/messages', {
    ...withPatient,
    message: inBody(plain<Pick<MessageRecord, 'text' | 'type' | 'meta'>>()),
  }),
  updateMessage: operation('PUT /groups/messages', {
    ...withPatient,
    message: inBody(plain<Pick<MessageRecord, 'messageId' | 'type' | 'meta'>>()),
  }),
  sendFile: operation('POST /groups/attachments', {...withPatient, ...newFile}),

  getGroupMessages: operation('GET /groups/{groupId}/messages', page, Messages),
  sendGroupMessage: operation('POST /groups/{groupId}/messages', {
    message: inBody(model({text})),
  }),
  sendGroupFile: operation('POST /groups/{groupId}/attachments', newFile),

  /** Writes the same to many patients, to each in the own conversation. */
  broadcast: operation('POST /groups/messages/broadcast', {
    organizationId: inQuery(text),
    message: inBody(model({individuals: listOf(text), text})),
  }),
  /** The conversation with one patient, or that of a group. */
  markAsRead: operation('PUT /groups/_markAsRead', {
    organizationId: optional(inQuery(text)),
    individualId: optional(inQuery(text)),
    groupId: optional(inQuery(text)),
    body: nullBody,
  }),
}) {}

export class AttachmentsApi extends createApi({
  /** The short-lived token with which a browser may open an attachment. */
  createToken: operation(
    'POST /chat/attachments/generate-token',
    {attachment: inBody(model({attachmentId: text}))},
    model({token: text}),
  ),
  getDirectLink: operation(
    'GET {attachmentLink}',
    {attachmentLink: servedPath, 'direct-link': inQuery(flag)},
    memberOf('url', text),
  ),
}) {}

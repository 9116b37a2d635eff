import type {Individual} from '@/backend/contacts/individuals'
import {
  baseUrl,
  getRequest,
  joinPath,
  options,
  postForm,
  postRequest,
  putRequest,
  toQueryParameters,
} from '@/backend/http'
import type {Message, MessageMeta, MessageType} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import type {MessagesResponse} from './convert-message'

// Two kinds of conversation: that of a workspace with one patient, and that of a group of colleagues.

const conversationUrl = (path: string, {organizationId, individualId}: Individual) =>
  joinPath(baseUrl, path, `?${toQueryParameters({organizationId, individualId})}`)
const messagesUrl = (individual: Individual) => conversationUrl('chat/groups/messages', individual)
const groupUrl = (groupId: string, ...path: string[]) =>
  joinPath(baseUrl, 'chat/groups', groupId, ...path)

const reportedAs = (event: string, properties: Record<string, string | number> = {}) => ({
  ...options,
  metrics: {event, userId: sessionHolder.getUserId(), properties},
})

/** Both times are exclusive. */
export interface PageOptions {
  maxCount?: number
  toTime?: string
  fromTime?: string
}

const toQuery = (page: PageOptions) => {
  if (page.fromTime !== undefined && !page.fromTime) {
    throw new TypeError('`fromTime` option must be a ISO 8601 parsable DateTime string')
  }
  if (page.maxCount && !Number.isFinite(page.maxCount)) {
    throw new TypeError('`maxCount` option must be a number')
  }
  const given = Object.entries(page).filter(([, value]) => value !== undefined)
  return toQueryParameters(Object.fromEntries(given))
}

export const getChatMessages = async (individual: Individual, page: PageOptions = {}) => {
  const query = toQuery(page)
  const url = messagesUrl(individual)
  const isFirstPage = !page.fromTime && !page.toTime
  return getRequest<MessagesResponse | null>(
    query ? `${url}&${query}` : url,
    null,
    isFirstPage ? reportedAs('READ_MESSAGE_USER') : options,
  )
}

export const getChatGroupMessages = async (groupId: string, page: PageOptions = {}) => {
  const query = toQuery(page)
  const url = groupUrl(groupId, 'messages', query && `?${query}`)
  return getRequest<MessagesResponse | null>(url, null, options)
}

export const sendChatMessage = (
  individual: Individual,
  {text, type, meta}: {text: string; type?: MessageType; meta?: MessageMeta},
) => postRequest(messagesUrl(individual), {text, type, meta}, reportedAs('SEND_MESSAGE_USER'))

export const sendGroupChatMessage = (groupId: string, text: string) =>
  postRequest(groupUrl(groupId, 'messages'), {text}, reportedAs('SEND_MESSAGE_ORG_TO_ORG'))

export const updateChatMessage = (
  individual: Individual,
  {id, type, meta}: Pick<Message, 'id' | 'type' | 'meta'>,
) => putRequest(messagesUrl(individual), {messageId: id, type, meta}, options)

/** A browser has the file itself, a phone its address: there it is read when the form is sent. */
export type FileToUpload = File | {uri: string; name: string; type: string}

const toForm = (file: FileToUpload, description: string) => {
  const form = new FormData()
  form.append('file', file as File)
  form.append('description', description)
  return form
}

export const uploadChatAttachment = (
  individual: Individual,
  file: FileToUpload,
  description: string,
) =>
  postForm(
    conversationUrl('chat/groups/attachments', individual),
    toForm(file, description),
    reportedAs('SEND_ATTACHMENT_USER', {mimeType: file.type}),
  )

export const uploadGroupChatAttachment = (
  groupId: string,
  file: FileToUpload,
  description: string,
) =>
  postForm(
    groupUrl(groupId, 'attachments'),
    toForm(file, description),
    reportedAs('SEND_ATTACHMENT_ORG_TO_ORG'),
  )

/** Writes the same to many patients, to each in the own conversation. */
export const broadcastMessage = (organizationId: string, individuals: string[], text: string) => {
  const wordCount = text.split(' ').length
  return postRequest(
    joinPath(baseUrl, 'chat/groups/messages/broadcast', `?${toQueryParameters({organizationId})}`),
    {individuals, text},
    reportedAs('BROADCAST_MESSAGE_SENT', {
      WordCount: wordCount,
      RecipientCount: individuals.length,
      WordTotal: wordCount * individuals.length,
    }),
  )
}

const markAsRead = (conversation: Record<string, string>) =>
  putRequest(groupUrl('_markAsRead', `?${toQueryParameters(conversation)}`), null, options)

/** Marks the conversation with one patient. */
export const markChatGroupAsRead = ({organizationId, individualId}: Individual) =>
  markAsRead({organizationId, individualId})

/** Marks the colleagues' conversation. */
export const markChatGroupsAsRead = (groupId: string) => markAsRead({groupId})

/** The short-lived token with which a browser may open an attachment. */
export const getFileToken = (attachmentId: string) =>
  postRequest<{token: string}>(
    joinPath(baseUrl, 'chat/attachments/generate-token'),
    {attachmentId},
    options,
  )

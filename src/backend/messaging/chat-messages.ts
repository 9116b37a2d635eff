import {ChatMessagesApi, type MessageRecord} from '@/api-clients/chat-messages'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import type {Individual} from '@/backend/contacts/individuals'
import {createClient} from '@/backend/http/create-client'

const chatApi = createClient(ChatMessagesApi, '/chat')

/** Both times are exclusive. */
export interface PageOptions {
  maxCount?: number
  toTime?: string
  fromTime?: string
}

const check = ({fromTime, maxCount}: PageOptions) => {
  if (fromTime !== undefined && !fromTime) {
    throw new TypeError('`fromTime` option must be a ISO 8601 parsable DateTime string')
  }
  if (maxCount && !Number.isFinite(maxCount)) {
    throw new TypeError('`maxCount` option must be a number')
  }
}

export const getChatMessages = async (individual: Individual, page: PageOptions = {}) => {
  check(page)
  const answer = chatApi.getMessages({...individual, ...page})
  const isFirstPage = !page.fromTime && !page.toTime
  return isFirstPage ? reportOutcome('READ_MESSAGE_USER', answer) : answer
}

export const getChatGroupMessages = async (groupId: string, page: PageOptions = {}) => {
  check(page)
  return chatApi.getGroupMessages({groupId, ...page})
}

export const sendChatMessage = (
  individual: Individual,
  {text, type, meta}: Pick<MessageRecord, 'text' | 'type' | 'meta'>,
) =>
  reportOutcome(
    'SEND_MESSAGE_USER',
    chatApi.sendMessage({...individual, message: {text, type, meta}}),
  )

export const sendGroupChatMessage = (groupId: string, text: string) =>
  reportOutcome('SEND_MESSAGE_ORG_TO_ORG', chatApi.sendGroupMessage({groupId, message: {text}}))

/** Fails when the server doesn't have the confirmation. */
export const requireConfirmation = async (
  individual: Individual,
  {id, createdAt}: {id: string; createdAt: string},
) => {
  const secondsAfter = (seconds: number) =>
    new Date(Date.parse(createdAt) + seconds * 1000).toISOString()
  const page = {fromTime: secondsAfter(-1), toTime: secondsAfter(1)}
  const isConfirmed = (await getChatMessages(individual, page)).some(
    ({messageId, meta}) => messageId === id && meta?.readReceipt === 'confirmed',
  )
  if (!isConfirmed) throw new Error('The message has not been confirmed')
}

/** The server takes it once. After a failure, a try whose answer was lost may have done it already. */
export const confirmMessage = async (
  individual: Individual,
  message: {id: string; createdAt: string} & Pick<MessageRecord, 'type' | 'meta'>,
) => {
  const {id: messageId, type, meta} = message
  const confirmed = {messageId, type, meta: {...meta, readReceipt: 'confirmed' as const}}
  try {
    await chatApi.updateMessage({...individual, message: confirmed})
  } catch {
    await requireConfirmation(individual, message)
  }
}

/** A browser has the file itself, a phone its address: there it is read when the form is sent. */
export type FileToUpload = File | {uri: string; name: string; type: string}

export const uploadChatAttachment = (
  individual: Individual,
  file: FileToUpload,
  description: string,
) =>
  reportOutcome('SEND_ATTACHMENT_USER', chatApi.sendFile({...individual, file, description}), {
    mimeType: file.type,
  })

export const uploadGroupChatAttachment = (
  groupId: string,
  file: FileToUpload,
  description: string,
) =>
  reportOutcome('SEND_ATTACHMENT_ORG_TO_ORG', chatApi.sendGroupFile({groupId, file, description}))

export const broadcastMessage = (organizationId: string, individuals: string[], text: string) => {
  const wordCount = text.split(' ').length
  return reportOutcome(
    'BROADCAST_MESSAGE_SENT',
    chatApi.broadcast({organizationId, message: {individuals, text}}),
    {
      WordCount: wordCount,
      RecipientCount: individuals.length,
      WordTotal: wordCount * individuals.length,
    },
  )
}

/** Marks the conversation with one patient. */
export const markChatGroupAsRead = (individual: Individual) => chatApi.markAsRead(individual)

/** Marks the colleagues' conversation. */
export const markChatGroupsAsRead = (groupId: string) => chatApi.markAsRead({groupId})

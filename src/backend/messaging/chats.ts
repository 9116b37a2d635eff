import type {UnknownAction} from 'redux'
import type {MessageRecord, MessageType} from '@/api-clients/chat-messages'
import type {Individual} from '@/backend/contacts/individuals'
import type {DataMessagePayload} from '@/backend/push/messages'
import {textToArticleId} from '@/core/text/article-links'
import * as messages from '@/state/messages'
import * as orgMessages from '@/state/org-messages'
import type {Message} from '@/state/records/message'
import * as sending from '@/state/send-message'
import {sessionHolder} from '@/state/store/session-holder'
import {
  type FileToUpload,
  getChatGroupMessages,
  getChatMessages,
  markChatGroupAsRead,
  markChatGroupsAsRead,
  type PageOptions,
  sendChatMessage,
  sendGroupChatMessage,
  uploadChatAttachment,
  uploadGroupChatAttachment,
} from './chat-messages'

/** What changes a conversation's list in the store. */
interface ListActions {
  loading: () => UnknownAction
  loadingFailed: (error: unknown) => UnknownAction
  firstPage: (messages: Message[]) => UnknownAction
  olderPage: (messages: Message[]) => UnknownAction
  /** They take the place of the messages with the given ids. */
  newMessages: (messages: Message[], replacedIds: string[]) => UnknownAction
  unload: (idOfLastMessageToKeep: string) => UnknownAction
  sent: (message: Message) => UnknownAction
  sendingFailed: (error: unknown, sent: Message, failed: Message) => UnknownAction
  sentAgain: (failed: Message, sent: Message) => UnknownAction
}

/**
 * One conversation: the server's calls for it, and its list in the store. `load-messages.ts` and `send-message.ts` work
 * with any of them.
 */
export interface Chat {
  id: string
  /** Recorded when it can't be loaded. */
  /** Whether a push message may be about it. */
  isMeant: (message: DataMessagePayload) => boolean
  getMessages: (page: PageOptions) => Promise<MessageRecord[]>
  markAsRead: () => Promise<unknown>
  sendText: (message: Message) => Promise<unknown>
  sendFile: (file: FileToUpload, description: string) => Promise<unknown>
  /** The type of a message whose sender names none. */
  typeOf?: (text?: string) => MessageType
  list: ListActions
}

const ownList: ListActions = {
  loading: messages.messagesLoading,
  loadingFailed: messages.messagesFailure,
  firstPage: messages.messagesSuccess,
  olderPage: messages.moreMessagesSuccess,
  newMessages: messages.unreadMessagesSuccess,
  unload: messages.unloadMessagesSuccess,
  sent: sending.sendMessageSuccess,
  sendingFailed: sending.sendMessageFailure,
  sentAgain: sending.resendMessageSuccess,
}

const listOfPatient = (individualId: string): ListActions => ({
  loading: orgMessages.orgMessagesLoading,
  loadingFailed: orgMessages.orgMessagesFailure,
  firstPage: page => orgMessages.orgMessagesSuccess(individualId, page),
  olderPage: page => orgMessages.orgMoreMessagesSuccess(individualId, page),
  newMessages: (page, replacedIds) =>
    orgMessages.orgUnreadMessagesSuccess(individualId, page, replacedIds),
  unload: id => orgMessages.orgUnloadMessagesSuccess(individualId, id),
  sent: message => orgMessages.sendMessageSuccess(individualId, message),
  sendingFailed: (error, sent, failed) =>
    orgMessages.sendMessageFailure(individualId, error, sent, failed),
  sentAgain: (failed, sent) => orgMessages.resendMessageSuccess(individualId, failed, sent),
})

const withPatient = (individual: Individual) => ({
  id: `${individual.organizationId}:${individual.individualId}`,
  isMeant: ({chatOwnerUuid}: DataMessagePayload) => chatOwnerUuid === individual.individualId,
  getMessages: (page: PageOptions) => getChatMessages(individual, page),
  markAsRead: () => markChatGroupAsRead(individual),
  sendText: ({text = '', type, meta}: Message) => sendChatMessage(individual, {text, type, meta}),
  sendFile: (file: FileToUpload, description: string) =>
    uploadChatAttachment(individual, file, description),
})

/** The signed-in patient's with the workspace. */
export const individualChat = (self: Individual): Chat => ({
  ...withPatient(self),
  list: ownList,
})

/** That of the workspace with one patient, for its representatives. */
export const patientChat = (patient: Individual): Chat => ({
  ...withPatient(patient),
  typeOf: text => (textToArticleId(text) ? 'ARTICLE' : 'TEXT'),
  list: listOfPatient(patient.individualId),
})

/** The colleagues'. */
export const teamChat = (groupId: string): Chat => ({
  id: groupId,
  isMeant: ({organizationUuid}) => organizationUuid === sessionHolder.getOrganizationId(),
  getMessages: page => getChatGroupMessages(groupId, page),
  markAsRead: () => markChatGroupsAsRead(groupId),
  sendText: ({text = ''}) => sendGroupChatMessage(groupId, text),
  sendFile: (file, description) => uploadGroupChatAttachment(groupId, file, description),
  list: ownList,
})

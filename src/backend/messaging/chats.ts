import type {MessageRecord, MessageType} from '@/api-clients/chat-messages'
import type {Individual} from '@/backend/contacts/individuals'
import {refreshConversation} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import type {DataMessagePayload} from '@/backend/push/messages'
import {assertNonNull} from '@/core/assert'
import {textToArticleId} from '@/core/text/article-links'
import {formatOrganizationName} from '@/core/text/organization-name'
import {getContactName} from '@/core/text/person-names'
import {getTranslate} from '@/core/translate'
import {selectCurrentContact} from '@/state/contacts'
import {selectWorkspaceName} from '@/state/organization'
import type {Message} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, getDispatch} from '@/state/store/store-access'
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
import {type ListActions, listOfPatient, ownList} from './list-actions'

/**
 * One conversation: the server's calls for it, and its list in the store. `load-messages.ts` and `send-message.ts` work
 * with any of them.
 */
export interface Chat {
  id: string
  /** What its screen calls it, while that is open. */
  getName: () => string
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

const nameOfWorkspace = () =>
  formatOrganizationName(selectWorkspaceName(currentState()), getTranslate())
const nameOfPatient = () =>
  getContactName({...selectCurrentContact(currentState()), translate: getTranslate()}).fullName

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
  getName: nameOfWorkspace,
  list: ownList,
})

/** That of the workspace with one patient, for its representatives. */
export const patientChat = (patient: Individual): Chat => ({
  ...withPatient(patient),
  getName: nameOfPatient,
  /** Read ones move down the list of patients. Done by the time that somebody goes back there, it stands still. */
  async markAsRead() {
    await withOrganizationInvariant(markChatGroupAsRead(patient))
    await refreshConversation(assertNonNull(getDispatch()), patient)
  },
  typeOf: text => (textToArticleId(text) ? 'ARTICLE' : 'TEXT'),
  list: listOfPatient(patient.individualId),
})

/** The colleagues'. */
export const teamChat = (groupId: string): Chat => ({
  id: groupId,
  getName: nameOfWorkspace,
  isMeant: ({organizationUuid}) => organizationUuid === sessionHolder.getOrganizationId(),
  getMessages: page => getChatGroupMessages(groupId, page),
  markAsRead: () => markChatGroupsAsRead(groupId),
  sendText: ({text = ''}) => sendGroupChatMessage(groupId, text),
  sendFile: (file, description) => uploadGroupChatAttachment(groupId, file, description),
  list: ownList,
})

import type {UnknownAction} from 'redux'
import * as messages from '@/state/messages'
import * as orgMessages from '@/state/org-messages'
import type {Message} from '@/state/records/message'

/** What changes a conversation's list in the store. */
export interface ListActions {
  loading: () => UnknownAction
  loadingFailed: (error: unknown) => UnknownAction
  firstPage: (messages: Message[]) => UnknownAction
  olderPage: (messages: Message[]) => UnknownAction
  /** They take the place of the messages with the given ids. */
  newMessages: (messages: Message[], replacedIds: string[]) => UnknownAction
  unload: (idOfLastMessageToKeep: string) => UnknownAction
  sent: (message: Message) => UnknownAction
  sendingFailed: (sent: Message, failed: Message) => UnknownAction
  sentAgain: (failed: Message, sent: Message) => UnknownAction
}

/** Of the one conversation that patients have, and that the colleagues have. */
export const ownList: ListActions = {
  loading: messages.messagesLoading,
  loadingFailed: messages.messagesFailure,
  firstPage: messages.messagesSuccess,
  olderPage: messages.moreMessagesSuccess,
  newMessages: messages.unreadMessagesSuccess,
  unload: messages.unloadMessagesSuccess,
  sent: messages.sendMessageSuccess,
  sendingFailed: messages.sendMessageFailure,
  sentAgain: messages.resendMessageSuccess,
}

/** Of a professional's conversations, one with each patient. */
export const listOfPatient = (individualId: string): ListActions => ({
  loading: orgMessages.orgMessagesLoading,
  loadingFailed: orgMessages.orgMessagesFailure,
  firstPage: page => orgMessages.orgMessagesSuccess(individualId, page),
  olderPage: page => orgMessages.orgMoreMessagesSuccess(individualId, page),
  newMessages: (page, replacedIds) =>
    orgMessages.orgUnreadMessagesSuccess(individualId, page, replacedIds),
  unload: id => orgMessages.orgUnloadMessagesSuccess(individualId, id),
  sent: message => orgMessages.sendMessageSuccess(individualId, message),
  sendingFailed: (sent, failed) => orgMessages.sendMessageFailure(individualId, sent, failed),
  sentAgain: (failed, sent) => orgMessages.resendMessageSuccess(individualId, failed, sent),
})

import type {Individual} from '@/backend/contacts/individuals'
import {resolveChatGroup} from './chat-groups'
import {memoryOf} from './chat-memory'
import {patientChat} from './chats'

/**
 * Marks a conversation as resolved, as it is on the screen. What the patient has written while that was on its way would
 * wait unseen in a resolved one, so it opens the conversation again.
 */
export const resolveConversation = async (patient: Individual) => {
  const chat = patientChat(patient)
  const {hasFirstPage, newest: fromTime} = memoryOf(chat)
  await resolveChatGroup(patient)
  if (!hasFirstPage) return
  const news = await chat.getMessages({fromTime})
  if (news.some(({createdBy}) => createdBy?.id === patient.individualId))
    await resolveChatGroup(patient, false)
}

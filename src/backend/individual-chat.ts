import type {Message, MessageAuthor} from '@/state/records/message'
import {sendMessageFailure, sendMessageSuccess} from '@/state/send-message'
import type {Dispatch} from '@/state/store-access'
import {sendChatMessage} from './chat-messages'

const toLocalId = (createdAt: string) => createdAt + Math.random()

/**
 * Writes to the workspace as the signed-in patient. The message stands in the conversation at once; when the server
 * refuses it, a copy marked as failed takes its place. Never fails itself, and gives back the copy that is left.
 */
export const sendMessage = async (
  dispatch: Dispatch,
  organizationId: string,
  author: MessageAuthor,
  text: string,
  {type, meta = {}}: Pick<Message, 'type' | 'meta'> = {},
): Promise<Message> => {
  const createdAt = new Date().toISOString()
  const message: Message = {
    id: toLocalId(createdAt),
    createdAt,
    createdBy: author,
    text,
    type,
    meta,
  }
  dispatch(sendMessageSuccess(message))
  try {
    await sendChatMessage(organizationId, author.id, text, type, meta)
    return message
  } catch (error) {
    const failed = {...message, id: toLocalId(new Date().toISOString()), failed: true}
    dispatch(sendMessageFailure(error, message, failed))
    return failed
  }
}

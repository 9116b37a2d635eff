import {getFileToken} from '@/backend/messaging/attachments'
import type {Message} from '@/state/records/message'
import {toFileAddress} from './file-address'

/** Opens a file that was sent, in a window of its own. Call it in the press itself. */
export const openAttachment = async ({attachment, createdBy}: Message) => {
  // Later, when the token is there, the browser would take the new window for an unwanted one.
  const opened = window.open()
  try {
    if (!opened || !attachment?.attachmentId) throw new Error('The file could not be opened')
    const {token} = await getFileToken(attachment.attachmentId)
    opened.opener = null
    opened.location.replace(toFileAddress(attachment, createdBy.id, token))
  } catch (error) {
    opened?.close()
    throw error
  }
}

import {getFileToken} from '@/backend/messaging/attachments'
import {openInBrowser} from '@/core/device/open-in-browser'
import type {Message} from '@/state/records/message'
import {toFileAddress} from './file-address'

/** Opens a file that was sent, in the browser inside the app. */
export const openAttachment = async ({attachment, createdBy}: Message) => {
  if (!attachment?.attachmentId) throw new Error('The file could not be opened')
  const {token} = await getFileToken(attachment.attachmentId)
  await openInBrowser(toFileAddress(attachment, createdBy.id, token))
}

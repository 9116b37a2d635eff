import {baseUrl, getAuthorizationHeader} from '@/backend/http'
import {getDirectLink} from '@/backend/messaging/direct-link'
import {isWeb} from '@/core/device/platform'
import {toMimeType} from '@/core/text/mime-type'
import type {ImageSource} from '@/state/attachment-viewer'
import type {MessageAttachment} from '@/state/records/message'

export const isVideo = ({type}: MessageAttachment) => toMimeType(type).startsWith('video/')

/** Where a picture or video that was sent can be had. */
export const getMediaSource = async (attachment: MessageAttachment): Promise<ImageSource> => {
  const {attachmentLink = '', isSynthetic} = attachment
  if (isSynthetic) return {uri: attachmentLink}
  const uri = baseUrl + attachmentLink.replace(/\/$/, '')
  if (isWeb || isVideo(attachment)) return {uri: await getDirectLink(uri)}
  // A phone sends the headers itself, and keeps the picture by its address.
  const Authorization = getAuthorizationHeader()
  return {uri, headers: Authorization ? {Authorization} : undefined}
}

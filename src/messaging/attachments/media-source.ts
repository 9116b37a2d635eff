import {getAuthorizationHeader} from '@/backend/http/headers'
import {getDirectLink} from '@/backend/messaging/attachments'
import {isWeb} from '@/core/device/platform'
import {apiEndpoint} from '@/core/settings/environment'
import {toMimeType} from '@/core/text/mime-type'
import {toServedPath} from '@/core/text/served-path'
import type {ImageSource} from '@/state/attachment-viewer'
import type {MessageAttachment} from '@/state/records/message'

export const isVideo = ({type}: MessageAttachment) => toMimeType(type).startsWith('video/')

/** Where a picture or video that was sent can be had. */
export const getMediaSource = async (attachment: MessageAttachment): Promise<ImageSource> => {
  const {attachmentLink = '', isSynthetic} = attachment
  if (isSynthetic) return {uri: attachmentLink}
  const path = toServedPath(attachmentLink).replace(/\/$/, '')
  if (isWeb || isVideo(attachment)) return {uri: await getDirectLink(path)}
  // A phone sends the headers itself, and keeps the picture by its address.
  const Authorization = getAuthorizationHeader()
  return {uri: apiEndpoint() + path, headers: Authorization ? {Authorization} : undefined}
}

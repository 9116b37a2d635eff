/*
 * Turns a picture from the device's picker into an attachment without id or size; no pick gives no
 * attachment.
 */
import {launchMediaPicker} from '@/components/media-upload/launch-media-picker'
import type {PickedAttachment} from './edited-article'

export const pickArticleAttachment = async (): Promise<PickedAttachment | undefined> => {
  const picked = await launchMediaPicker({onlyImages: true, aspectRatio: 'landscape'})
  return picked && {url: picked.uri, title: picked.name, mimeType: picked.type}
}

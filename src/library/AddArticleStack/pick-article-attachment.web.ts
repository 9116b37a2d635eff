/*
 * Turns a file from the browser's picker into an attachment with an address and its size, by which
 * the caller can refuse it.
 */
import {launchBrowserPicker} from '@/components/media-upload/launch-browser-picker'
import {toAddress} from '@/components/media-upload/pick-media'
import {ALL_THREE_FILE_TYPES} from '@/core/settings/constants'
import type {PickedAttachment} from './edited-article'

export const pickArticleAttachment = async (): Promise<PickedAttachment | undefined> => {
  const file = await launchBrowserPicker(ALL_THREE_FILE_TYPES)
  return file && {url: toAddress(file), title: file.name, mimeType: file.type, size: file.size}
}

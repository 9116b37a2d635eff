import {launchBrowserPicker} from '@/components/media-upload/launch-browser-picker'
import {toAddress} from '@/components/media-upload/pick-media'
import {ALL_THREE_FILE_TYPES} from '@/core/settings/constants'
import type {EditedAttachment} from './edited-article'

export const pickArticleAttachment = async (): Promise<EditedAttachment | undefined> => {
  const file = await launchBrowserPicker(ALL_THREE_FILE_TYPES)
  return file && {url: toAddress(file), title: file.name, mimeType: file.type}
}

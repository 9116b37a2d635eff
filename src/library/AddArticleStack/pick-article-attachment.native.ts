import {launchMediaPicker} from '@/components/media-upload/launch-media-picker'
import type {EditedAttachment} from './edited-article'

export const pickArticleAttachment = async (): Promise<EditedAttachment | undefined> => {
  const picked = await launchMediaPicker({onlyImages: true, aspectRatio: 'landscape'})
  return picked && {url: picked.uri, title: picked.name, mimeType: picked.type}
}

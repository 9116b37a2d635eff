import {textToArticleId} from '@/core/text/article-links'
import {toMimeType} from '@/core/text/mime-type'
import type {Message, MessageAttachment} from '@/state/records/message'

/** The kinds of bubbles. */
export type DisplayType =
  | 'text'
  | 'file'
  | 'image'
  | 'form'
  | 'article'
  | 'video_call_info'
  | 'read_receipt_confirmation'
  | 'template'

export const AttachmentFileType = ['application/pdf', 'text/plain']
/** Pictures and videos. */
export const AttachmentMediaType = [
  'image/jpeg',
  'image/png',
  'video/quicktime',
  'video/mp4',
  'video/m4v',
  'video/x-m4v',
]

export const getMessageType = (attachment?: MessageAttachment, text = '') => {
  const mimeType = toMimeType(attachment?.type)
  const as = (messageType: DisplayType, articleId = '') => ({messageType, articleId})
  if (AttachmentFileType.includes(mimeType)) return as('file')
  if (AttachmentMediaType.includes(mimeType)) return as('image')
  if (attachment) return as('text')
  if (/\/form(Template)?\//.test(text)) return as('form')
  const articleId = textToArticleId(text)
  return articleId ? as('article', articleId) : as('text')
}

const typesOfServer: Partial<Record<NonNullable<Message['type']>, DisplayType>> = {
  READ_RECEIPT_CONFIRMATION: 'read_receipt_confirmation',
  TEMPLATE: 'template',
}

/** Which bubble shows a message, and the post that it links to. */
export const getMessageTypeByMeta = ({
  attachment,
  text,
  type,
  meta,
}: Pick<Message, 'attachment' | 'text' | 'type' | 'meta'>) => {
  // The server keeps whatever an app gives it here.
  if (String(meta?.type).includes('VIDEO_CALL')) {
    return {messageType: 'video_call_info' as const, articleId: ''}
  }
  const {messageType, articleId} = getMessageType(attachment, text)
  return {messageType: (type && typesOfServer[type]) ?? messageType, articleId}
}

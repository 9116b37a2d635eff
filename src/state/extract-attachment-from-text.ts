import {hasWholeBrackets} from '@/core/text/has-whole-brackets'
import type {Message} from './records/message'

const mediaTypes = new Map([
  ['mp4', 'video/mp4'],
  ['mov', 'video/quicktime'],
  ['m4v', 'video/m4v'],
  ['jpg', 'image/jpeg'],
  ['png', 'image/png'],
])

// By hand: on a long text made for that, an expression for the whole link would freeze the app.
const linkIn = (text: string) => {
  if (/^https?:\/\/\S+$/.test(text)) return text
  const labelEnd = text.lastIndexOf('](')
  const label = text.slice(1, labelEnd)
  const target = text.slice(labelEnd + 2, -1)
  const isLink =
    text.startsWith('[') &&
    labelEnd > 1 &&
    text.endsWith(')') &&
    !/[\r\n]/.test(label) &&
    !/\s/.test(target) &&
    // "[left] knee [photo](…)" and "[photo](…) of (…)" are more than a link.
    hasWholeBrackets(label, '[]') &&
    hasWholeBrackets(target, '()')
  return isLink ? target : ''
}

/** A message that is nothing but a link to a picture or film shows that as its attachment. */
export const extractAttachmentFromText = (message: Message): Message => {
  const attachmentLink = linkIn(message.text ?? '')
  const [, extension = ''] = /\.(\w+)$/.exec(attachmentLink) ?? []
  const type = mediaTypes.get(extension)
  return type ? {...message, attachment: {attachmentLink, isSynthetic: true, type}} : message
}

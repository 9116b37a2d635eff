import {extractAttachmentFromText} from './extract-attachment-from-text'
import type {Message} from './records/message'

test.each([
  ['an address', 'https://a.example/b.jpg', 'https://a.example/b.jpg', 'image/jpeg'],
  [
    'a link',
    '[My [knee](1)](https://a.example/b.mov)',
    'https://a.example/b.mov',
    'video/quicktime',
  ],
  ['an address in a sentence', 'See https://a.example/b.jpg'],
  [
    'a link behind words in brackets',
    '[left knee] worse, 39° [a.example](https://a.example/b.jpg)',
  ],
  ['a link before words in brackets', '[My knee](https://a.example) hurts (see b.jpg)'],
  ['words in two pairs of brackets', '[left knee](worse since Monday, see b.jpg)'],
  ['another kind of file', 'https://a.example/b.pdf'],
  ['an ending that every object knows', 'https://a.example/b.constructor'],
  ['a link without a label', '[](https://a.example/b.png)'],
  ['a long text made to keep the app busy', `[${']('.repeat(200_000)}\n.png)`],
])('%s as the whole text', (_, text, attachmentLink?: string, type?: string) => {
  const {attachment} = extractAttachmentFromText({text} as Message)
  expect(attachment).toEqual(attachmentLink && {attachmentLink, type, isSynthetic: true})
})

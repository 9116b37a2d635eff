import {linkFromArticleId} from '@/core/text/article-links'
import {getMessageTypeByMeta} from './message-type'

const post = linkFromArticleId('a1')
const form = '[Form](/form/f1)'

test.each<[string, Parameters<typeof getMessageTypeByMeta>[0], string, string?]>([
  ['nothing', {}, 'text'],
  ['a post among other words', {text: `Read ${post}!`}, 'article', 'a1'],
  ['two posts', {text: `${post} ${linkFromArticleId('a2')}`}, 'text'],
  ['a form and a post', {text: `${form} ${post}`}, 'form'],
  ['a form template', {text: '(/formTemplate/f1)'}, 'form'],
  ['a PDF', {attachment: {type: 'application/PDF'}, text: form}, 'file'],
  ['a picture as some phones name it', {attachment: {type: 'image/JPG'}}, 'image'],
  ['a video as others name it', {attachment: {type: 'video/mov'}}, 'image'],
  ['an unknown file', {attachment: {type: 'application/msword'}, text: post}, 'text'],
  ['a template with a file', {type: 'TEMPLATE', attachment: {type: 'text/plain'}}, 'template'],
  [
    'a confirmed post',
    {type: 'READ_RECEIPT_CONFIRMATION', text: post},
    'read_receipt_confirmation',
    'a1',
  ],
  ['a call', {type: 'TEMPLATE', text: post, meta: {type: 'VIDEO_CALL_ENDED'}}, 'video_call_info'],
])('the kind of bubble for %s', (_, message, messageType, articleId = '') => {
  expect(getMessageTypeByMeta(message)).toEqual({messageType, articleId})
})

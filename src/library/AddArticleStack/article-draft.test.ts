/*
 * Checks how a draft is merged with a post that has changed in the meantime. Each test sets what
 * the change began with and what was made of it, then varies the stored post.
 */
import {VisibilityStatus} from '@/state/records/article'
import {contentOf, mergeArticle, reopenFiles} from './article-draft'

const opened = {title: 'Walks', body: 'Ten minutes.', mainImage: 'https://a', tags: ['knee']}
const from = contentOf(opened)

test('a half-made change goes on with what colleagues have made of the rest', async () => {
  // The picture was picked in a page that is gone, and so is the browser's copy.
  const mine = contentOf({...opened, body: 'Twenty minutes.', mainImage: 'blob:gone'})
  const merge = async (stored: object) =>
    mergeArticle(await reopenFiles({from, mine}), contentOf({...opened, ...stored}))

  const visibility = VisibilityStatus.Internal
  const changed = {title: 'Spring walks', mainImage: 'https://b', tags: [], visibility}
  expect(await merge(changed)).toMatchObject({...changed, body: 'Twenty minutes.'})
  // Both sides have replaced the text, so both are kept, the stored one first. The lost picture
  // falls back to the one that the draft began with.
  expect(await merge({body: 'Not on ice.'})).toMatchObject({
    ...opened,
    body: 'Not on ice.\n\nTwenty minutes.',
  })
})

test('two colleagues add and remove tags and files, and neither undoes the other', () => {
  const file = (title: string, id?: string) => ({id, title, url: `blob:${title}`, mimeType: ''})
  const begun = {...opened, tags: ['knee', 'ice'], attachments: [file('Plan', '1')]}
  const mine = {
    ...begun,
    tags: ['knee', 'spring'],
    attachments: [...begun.attachments, file('Map')],
  }
  const draft = {from: contentOf(begun), mine: contentOf(mine)}
  const merge = (stored: object) => mergeArticle(draft, contentOf({...begun, ...stored}))

  const theirs = {tags: ['ice', 'hip'], attachments: [file('Plan', '1'), file('Diet', '2')]}
  // Knee went on their side and ice on mine, which leaves their hip and my spring. Plan is matched
  // by its id, Map by its address.
  expect(merge(theirs)).toMatchObject({
    tags: ['hip', 'spring'],
    attachments: [...theirs.attachments, file('Map')],
  })
  // Only the answer was lost: the server has them already, under new names.
  const arrived = [file('Plan', '3'), file('Map', '4')]
  // The titles agree, so the stored list is taken whole. Compared by id and address, Map would be
  // added a second time.
  expect(merge({attachments: arrived}).attachments).toEqual(arrived)
})

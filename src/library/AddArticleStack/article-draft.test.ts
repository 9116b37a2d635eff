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
  expect(await merge({body: 'Not on ice.'})).toMatchObject({
    ...opened,
    body: 'Not on ice.\n\nTwenty minutes.',
  })
})

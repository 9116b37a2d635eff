/*
 * Follows one post through its life against the test backend: published, edited, stripped of its
 * attachment and deleted. Each step builds on the one before, and the post is loaded again after
 * each change to see what the server kept. Signing in comes first, because `fetchArticle` takes
 * the workspace from the session.
 */
import {forgetEverybody, getRequests, makeScenario, signIn, store} from '@/backend/test-backend'
import {VisibilityStatus} from '@/state/records/article'
import {fetchArticle, removeArticle} from './article'
import {createArticle, editArticle, removeArticleAtachment} from './article-requests'
import {fetchArticles} from './articles'

const {dispatch, getState} = store

beforeEach(forgetEverybody)

const file = (name: string, type: string) => new File(['content'], name, {type})

test('a post is published with its files, changed and deleted', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  const author = {organizationId: harbour.uuid, representativeId: ann.representativeId}
  const article = {
    file: file('sleep.png', 'image/png'),
    title: 'Sleep & rest',
    body: 'Take **2*500 mg**',
    tags: ['Sleep', 'Night'],
    attachments: [{name: 'Diary.pdf', file: file('x', 'application/pdf')}],
    visibility: VisibilityStatus.Internal,
  }
  const {id: articleId} = await createArticle(author, article, {})
  const {file: _, tags, attachments, visibility, ...texts} = article
  const published = await fetchArticle(dispatch, articleId)
  expect(published).toMatchObject({...texts, tags, visibility})
  expect(published?.mainImage).toContain('/uploads/')
  expect(published?.attachments).toMatchObject([{mimeType: 'application/pdf'}])

  // No file means that the main picture stays. The empty tag list goes out as undefined, and the
  // post is still expected to end up without tags.
  await editArticle(
    {...author, articleId},
    {...article, file: undefined, title: 'Rest', tags: [], attachments: []},
  )
  const edited = await fetchArticle(dispatch, articleId)
  expect(edited).toMatchObject({title: 'Rest', tags: [], mainImage: published?.mainImage})
  // The edit named no attachments, yet the stored one is still there: it takes a call of its own
  // to remove it.
  expect(edited?.attachments).toHaveLength(1)

  const ids = {organizationId: harbour.uuid, articleId}
  const attachmentId = edited?.attachments?.[0]?.id ?? ''
  await removeArticleAtachment({...ids, attachmentId})
  expect((await fetchArticle(dispatch, articleId))?.attachments).toEqual([])
  // Fills the list first, so that the empty list below shows that the deletion took the post out.
  await fetchArticles(dispatch)
  await removeArticle(dispatch, articleId)
  const asked = await getRequests(ann, `${articleId}$`)
  const deletion = asked.find(({method}) => method === 'DELETE')
  expect(deletion?.headers).toHaveProperty('authorization')
  // The client for deletions replaces the extra headers with none; the token comes from its
  // `accessToken` instead.
  expect(deletion?.headers).not.toHaveProperty('x-forwarded-device-type')
  expect(getState().articles.data).toEqual([])
  await expect(fetchArticle(dispatch, articleId)).rejects.toBeDefined()
  expect(await fetchArticles(dispatch)).toEqual([])
  // Left by the failed load of the deleted post; loading the list doesn't clear it.
  expect(getState().article.error).toBe(true)
})

/*
 * Runs the draft and attachment hooks together against a test backend and the real store. The
 * tests cover what happens when an editor closes, reopens or loses an answer halfway. Several of
 * them hold back an answer, unmount the editor and let the answer go afterwards, so the order of
 * their steps is what they test.
 */
import {act, renderHook, waitFor} from '@testing-library/react'
import type {Wish} from '@/backend/guards/create-once'
import {
  addScenario,
  forgetEverybody,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {EDIT_MODE_DUPLICATE, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {selectAlertsViewer} from '@/state/alerts-viewer'
import {clearUnsavedArticle, selectEditingArticle} from '@/state/article'
import {type ArticleDraft, contentOf} from './article-draft'
import type {EditedAttachment} from './edited-article'
import {useArticleAttachments} from './useArticleAttachments'
import {useArticleDraft} from './useArticleDraft'

/** Ann, who works in two clinics, has a post of the first one in the editor. */
const openEditor = async (interrupted?: ArticleDraft, wish?: Wish, editMode = EDIT_MODE_EDIT) => {
  await forgetEverybody()
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  const {posts} = await addScenario({
    posts: [{workspace: harbour.uuid, title: 'Walks', listSummary: 'Not on ice.'}],
  })
  const articleId = `${posts[0]?.id}`
  await signIn(ann, harbour)
  // Both hooks share one render, as the list of files lives in the draft: what the attachments
  // hook reports goes through change into the store and comes back as the next list.
  const editor = renderHook(
    () => {
      const draft = useArticleDraft({editMode, articleId}, interrupted, wish)
      const {attachments = []} = draft.article
      const onChange = (attachments: EditedAttachment[]) => draft.change({attachments})
      const props = {attachments, savedIn: articleId, onChange, onDeleted: noOps}
      return {...draft, ...useArticleAttachments(props)}
    },
    {wrapper: inStore},
  )
  // The post is loaded in an effect, so until the phase is open there is no draft to work on.
  await waitFor(() => expect(editor.result.current.phase).toBe('open'))
  return {ann, forest, articleId, editor}
}

test('a post whose clinic is left while it is saved does not get into the other clinic', async () => {
  const {ann, forest, articleId, editor} = await openEditor()
  act(() => {
    editor.result.current.change({body: 'For patients of the harbour'})
  })

  // Has to be in place before the save begins, or the request for the post would be answered at
  // once.
  const answer = await holdAnswers({path: articleId, person: ann.id})
  // The expectation is attached right away and awaited at the end, so that the rejection finds a
  // handler whenever it comes.
  const saving = expect(editor.result.current.bringUpToDate({})).rejects.toThrow(
    'Another workspace',
  )
  editor.unmount()
  const navigation = {navigate: noOps}
  const roleType = 'ORGANIZATION_REPRESENTATIVE'
  await switchOrg({dispatch: store.dispatch, navigation, roleType})(forest)
  // The answer arrives with the other clinic open. The post is then not found in the store, and
  // the save stops before it changes anything.
  await answer()
  await saving
  expect(selectEditingArticle(store.getState())).toBeUndefined()
})

test('a change whose answer was lost is no colleague’s when its editor opens again', async () => {
  const post = (title: string) => contentOf({title, body: 'A post.'})
  const draft = {from: post('Runs'), mine: post('Walks in May')}
  // The post is stored as Walks, which is neither what the draft began with nor what it says now.
  // The wish knows Walks as an earlier try, so the post becomes the new starting point and the
  // later title simply replaces it.
  const {editor} = await openEditor(draft, {tried: {content: [post('Walks')], at: 0}})
  expect(editor.result.current.article.title).toBe('Walks in May')
})

test('a draft from before an update opens, though it lacks a part that posts have now', async () => {
  const {attachments, ...before} = contentOf({title: 'Walks', body: 'A post.'})
  // The cast is needed because the attachments are missing on both sides. They have to be filled
  // in with an empty list before the merge, which goes through them.
  const draft = {from: before, mine: {...before, title: 'Walks in May'}} as ArticleDraft
  const {editor} = await openEditor(draft)
  expect(editor.result.current.article).toMatchObject({title: 'Walks in May', attachments: []})
})

test('a copy begins with all that the post says, and goes on as it was begun', async () => {
  const {editor} = await openEditor(undefined, {}, EDIT_MODE_DUPLICATE)
  // A copy has a single field, so the summary is put in front of the body.
  expect(editor.result.current.article.body).toBe('Not on ice.\n\nA post.')

  editor.unmount()
  // A colleague has changed the post since.
  const from = contentOf({title: 'Walks (Copy)', body: 'Not in the rain.\n\nA post.'})
  // The stored post still says "Not on ice.", so it differs from both sides of this draft. A copy
  // takes the post as its starting point without comparing, and the written body stays as it is
  // instead of being merged.
  const mine = {...from, body: 'Not in the rain.\n\nA walk.'}
  const {editor: next} = await openEditor({from, mine}, {}, EDIT_MODE_DUPLICATE)
  expect(next.result.current.article.body).toBe(mine.body)
})

test('files that are taken off a post while its editor closes stay out of the next post', async () => {
  const {ann, editor} = await openEditor()
  // The id makes the file count as saved, so removing it asks first and then goes to the server.
  const file = (id: string) => ({id, title: id, url: `/${id}`, mimeType: 'application/pdf'})
  const [plan, bill] = [file('plan'), file('bill')] as const
  act(() => {
    editor.result.current.change({attachments: [plan, bill]})
  })
  const answer = await holdAnswers({path: 'bill', person: ann.id})
  await act(async () => {
    editor.result.current.onRemove(bill)
    // The second button of the question is the one that confirms.
    selectAlertsViewer(store.getState()).buttons?.[1]?.onPress?.()
  })
  // The editor closes and the store is emptied while the deletion is still under way. Its late
  // callback would otherwise write the remaining list into the store, where the next post would
  // begin with it; change ignores it once the editor is unmounted.
  editor.unmount()
  store.dispatch(clearUnsavedArticle())
  await answer()
  // Nothing is expected to happen, so there is no event to wait for, just some time in which a
  // late change could show up.
  await timeout(100)
  expect(selectEditingArticle(store.getState())).toBeUndefined()
})

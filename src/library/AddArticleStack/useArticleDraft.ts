import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {ChangedMeanwhile, changesOf, noteChange, type Wish} from '@/backend/guards/create-once'
import {preFetchArticle} from '@/backend/library/article'
import {ignoreError} from '@/core/async/do-nothing'
import {useIsMounted} from '@/core/async/useIsMounted'
import {EDIT_MODE_ADD, EDIT_MODE_DUPLICATE, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {useTranslate} from '@/core/translate'
import {wholeText} from '@/library/whole-text'
import {articleEdit, selectArticle, selectEditingArticle} from '@/state/article'
import {selectArticles} from '@/state/articles'
import type {Article} from '@/state/records/article'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {
  type ArticleDraft,
  completeDraft,
  contentOf,
  isSameText,
  mergeArticle,
  reopenFiles,
} from './article-draft'
import type {EditedArticle} from './edited-article'
import {getNewTitleFromArticle} from './new-title'

const nothing: EditedArticle = {}

/** The post holds what an earlier try has sent, whose answer was lost. */
const isOwnTry = (wish: Wish, stored: ArticleDraft['mine']) =>
  changesOf<typeof stored>(wish).some(change => isSameText(change, stored))

/** The post to change or copy. An address may lead here before it is loaded. */
const findPost = async (dispatch: Dispatch, articleId: string): Promise<EditedArticle> => {
  const opened = selectEditingArticle(currentState())
  if (opened?.id === articleId) return opened
  await preFetchArticle(dispatch, articleId).catch(ignoreError)
  return selectArticle(currentState(), articleId)
}

/** The editor has one field for all that there is to read. */
const toCopy = (post: EditedArticle): EditedArticle => ({
  ...post,
  body: wholeText(post),
  listSummary: '',
  abstract: '',
  sections: [],
})

/**
 * The post that is written, in the store, where the screen for its picture changes it, too. It begins with what a PIN
 * lock or a reload has `interrupted`, and knows by the wish what has been tried.
 */
export const useArticleDraft = (
  {editMode, articleId}: {editMode: string; articleId: string},
  interrupted?: ArticleDraft,
  earlier: Wish = {},
) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const isMounted = useIsMounted()
  const isNew = editMode === EDIT_MODE_ADD
  const edited: EditedArticle | undefined = useSelector(selectEditingArticle)
  const article = edited ?? nothing
  /** What the change began with. */
  const [from, setFrom] = useState<ArticleDraft['from']>()
  const [phase, setPhase] = useState<'loading' | 'missing' | 'open'>(() =>
    isNew && !interrupted ? 'open' : 'loading',
  )

  const change = (changes: EditedArticle) => {
    // After the editor has closed, the next post would begin with it.
    if (!isMounted.current) return
    dispatch(articleEdit({...selectEditingArticle(currentState()), ...changes} as Partial<Article>))
  }

  const begin = async (isWanted = () => true) => {
    const post = isNew ? nothing : await findPost(dispatch, articleId)
    const opened = {
      ...(editMode === EDIT_MODE_DUPLICATE ? toCopy(post) : post),
      title: getNewTitleFromArticle(editMode, translate, post.title),
    }
    // What somebody has written is there to be read, whether or not the post can be had.
    const left = interrupted && completeDraft(interrupted)
    const stored = isNew || post.id ? contentOf(opened) : left?.from
    // A copy goes on as it was begun, whatever has become of the post since.
    const isOwn = stored && (editMode !== EDIT_MODE_EDIT || isOwnTry(earlier, stored))
    const draft = left && (isOwn ? {...left, from: stored} : left)
    const merged = draft && stored && mergeArticle(await reopenFiles(draft), stored)
    if (!isWanted()) return
    if (!stored) return setPhase('missing')
    change({...opened, ...merged})
    setFrom(stored)
    setPhase('open')
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the editor opens
  useEffect(() => {
    let isOpen = true
    begin(() => isOpen)
    return () => {
      isOpen = false
    }
  }, [])

  /**
   * The post as it is to be sent: a change on the post as it stands now. Fails when others have changed its words or its
   * readers, too: that is to be seen first.
   */
  const bringUpToDate = async (wish: Wish) => {
    if (editMode !== EDIT_MODE_EDIT || !from) return article
    await preFetchArticle(dispatch, articleId)
    const post = selectArticle(currentState(), articleId)
    if (!post.id) throw new Error('Another workspace is open by now.')
    const stored = contentOf(post)
    const mine = contentOf(article)
    const merged = mergeArticle({from: isOwnTry(wish, stored) ? stored : from, mine}, stored)
    if (isSameText(contentOf(merged), mine)) {
      // As it is sent.
      const body = webAndArticleLinksToMarkdown(mine.body, selectArticles(currentState()))
      noteChange(wish, {...mine, body})
      return merged
    }
    change(merged)
    setFrom(stored)
    throw new ChangedMeanwhile()
  }

  /** Takes back the picture or film that was chosen. The post keeps the one that it had. */
  const restoreMedia = () => change(from?.media ?? {mainImage: undefined, mainVideo: undefined})

  /** The server has deleted the file, whatever becomes of the other changes. */
  const onAttachmentDeleted = (deletedId: string) =>
    setFrom(
      from => from && {...from, attachments: from.attachments.filter(({id}) => id !== deletedId)},
    )

  return {
    article,
    /** A logout empties the store while the editor is still there. */
    draft: from && edited && {from, mine: contentOf(edited)},
    change,
    restoreMedia,
    onAttachmentDeleted,
    phase,
    begin: () => begin(),
    bringUpToDate,
  }
}

import {useEffect, useState} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {preFetchArticle} from '@/backend/library/article'
import {keepLocalFile} from '@/components/media-upload/pick-media'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {ignoreError} from '@/core/async/do-nothing'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {EDIT_MODE_ADD} from '@/core/settings/constants'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {useTranslate} from '@/core/translate'
import {articleEdit, selectArticle, selectEditingArticle} from '@/state/article'
import {selectArticles} from '@/state/articles'
import {draftPlace} from '@/state/drafts'
import type {Article} from '@/state/records/article'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import {
  type ArticleDraft,
  contentOf,
  isChanged,
  localFilesOf,
  mergeArticle,
  reopenFiles,
} from './article-draft'
import type {EditedArticle} from './edited-article'
import {getNewTitleFromArticle} from './new-title'

const nothing: EditedArticle = {}

/**
 * The post that is written, in the store, where the screen for its picture changes it, too. A PIN lock takes it away
 * unasked: what was changed is there again when the editor is opened anew.
 */
export const useArticleDraft = (editMode: string, articleId: string) => {
  const dispatch = useDispatch<Dispatch>()
  const {getState} = useStore<RootState>()
  const translate = useTranslate()
  const isNew = editMode === EDIT_MODE_ADD
  const article: EditedArticle = useSelector(selectEditingArticle) ?? nothing
  const {mainImage, mainVideo, attachments} = article

  const [draft] = useState(() =>
    draftPlace<ArticleDraft>({what: `post to ${editMode}`, about: articleId}),
  )
  const [phase, setPhase] = useState<'loading' | 'missing' | 'open'>(() =>
    isNew && !draft.read() ? 'open' : 'loading',
  )
  /** What the change began with. */
  const [from, setFrom] = useState<ArticleDraft['from']>()

  const forget = () => {
    draft.keep()
    for (const address of localFilesOf(article)) deleteLocalFile(address)
  }
  const {setDirty} = useConfirmNavigatingAway({onDiscard: forget})
  useEffect(() => {
    // A logout empties the store while the editor is still there.
    if (!from || article === nothing) return
    const edited = {from, mine: contentOf(article)}
    const isTouched = isChanged(edited)
    setDirty(isTouched)
    draft.keep(isTouched ? edited : undefined)
  }, [article, from, draft, setDirty])
  useEffect(() => {
    for (const address of localFilesOf({mainImage, mainVideo, attachments})) {
      keepLocalFile(address).catch(ignoreError)
    }
  }, [mainImage, mainVideo, attachments])

  const change = (changes: EditedArticle) =>
    dispatch(articleEdit({...selectEditingArticle(getState()), ...changes} as Partial<Article>))

  /** The post as it is opened. An address may lead here before it is loaded. */
  const findPost = async (): Promise<EditedArticle | undefined> => {
    if (isNew) return nothing
    if (!selectEditingArticle(getState())?.id) {
      await preFetchArticle(dispatch, articleId).catch(ignoreError)
    }
    const post = selectEditingArticle(getState()) ?? selectArticle(getState(), articleId)
    const title = getNewTitleFromArticle(editMode, translate, post.title)
    return post.id ? {...post, title} : undefined
  }

  const begin = async (isWanted = () => true) => {
    const post = await findPost()
    const kept = draft.read()
    const edited = kept && mergeArticle(await reopenFiles(kept), contentOf(post ?? nothing))
    if (!isWanted()) return
    if (!post) return setPhase('missing')
    change({...post, ...edited})
    setFrom(contentOf(post))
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

  /** The change on the post as it stands now. Fails when others have written in it, too: that is to be read first. */
  const bringUpToDate = async () => {
    await preFetchArticle(dispatch, articleId)
    const stored = contentOf(selectArticle(getState(), articleId))
    const mine = contentOf(article)
    // As it is sent: an earlier try may have arrived.
    mine.body = webAndArticleLinksToMarkdown(mine.body, selectArticles(getState()))
    const merged = mergeArticle({from: from ?? stored, mine}, stored)
    if (merged.title === mine.title && merged.body === mine.body) return merged
    change(merged)
    setFrom(stored)
    throw new Error('A newer text has come into the post, beside this one')
  }

  return {article, change, phase, begin: () => begin(), setDirty, forget, bringUpToDate}
}

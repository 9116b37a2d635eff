import {useEffect, useRef, useState} from 'react'
import {Keyboard} from 'react-native'
import {useDispatch} from 'react-redux'

import {reFetchArticles} from '@/backend/library/articles'
import {isLocalUri} from '@/components/media-upload/file-facts'
import {keepLocalFile} from '@/components/media-upload/pick-media'
import {alertService} from '@/components/overlays/alert-service'
import {useForm} from '@/components/useForm'
import {ignoreError} from '@/core/async/do-nothing'
import {within} from '@/core/async/within'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {EDIT_MODE_ADD, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_ADD_ARTICLE_ERROR,
  SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {leaveFor, safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {LIBRARY, LIBRARY_ARTICLE_DETAIL} from '@/navigation/route-names'
import type {Navigation, ScreenProps} from '@/navigation/types'
import {VisibilityStatus} from '@/state/records/article'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {type ArticleDraft, isChanged, localFilesOf} from './article-draft'
import {hasRequiredContent} from './edited-article'
import {publishArticle} from './publish-article'
import {useArticleDraft} from './useArticleDraft'

export type Props = ScreenProps<'EditContent'>

export const useEditContent = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const {editMode = EDIT_MODE_ADD, articleItemId = ''} = route.params ?? {}
  /** Of the post that is changed. */
  const articleId = editMode === EDIT_MODE_EDIT ? articleItemId : undefined
  const [percentSent, setPercentSent] = useState(0)
  const [hasFailed, setFailed] = useState(false)

  const unsent = useRef<string[]>([])
  const {wish, words, write, isBusy, submit} = useForm<ArticleDraft | undefined, {id: string}>({
    what: `post to ${editMode}`,
    about: articleItemId,
    initial: undefined,
    question: 'usual',
    onGivenUp: () => unsent.current.forEach(deleteLocalFile),
    failureKey: SYSTEM_MESSAGE_ADD_ARTICLE_ERROR,
    async send(draft, wish) {
      // The editor is still loading then. Whoever presses again learns whether it has arrived.
      if (wish.isOnlyLooking) throw new Error('Nothing to compare with yet')
      setPercentSent(0)
      setFailed(true)
      const prepared = await bringUpToDate(wish)
      const publishing = {article: prepared, articleId, onProgress: setPercentSent}
      const published = await publishArticle(publishing, wish)
      // The list shows it to whoever comes back there.
      await within(5_000, reFetchArticles(dispatch)).catch(ignoreError)
      setFailed(false)
      if (draft) localFilesOf(draft.mine).forEach(deleteLocalFile)
      return published
    },
    onDone({id}) {
      const editor = navigation.getParent<Navigation>() ?? navigation
      if (articleId) leaveFor(editor, LIBRARY_ARTICLE_DETAIL, {articleItemId: id})
      else openTab(editor, LIBRARY)
    },
  })
  const {bringUpToDate, restoreMedia, draft, ...editing} = useArticleDraft(
    {editMode, articleId: articleItemId},
    words,
    wish,
  )
  const {article} = editing

  const newest = draft && isChanged(draft) ? draft : undefined
  // biome-ignore lint/correctness/useExhaustiveDependencies: for each change
  useEffect(() => {
    if (draft) write(newest)
  }, [JSON.stringify(newest)])
  const files = newest ? localFilesOf(newest.mine) : []
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each file
  useEffect(() => {
    for (const address of files) keepLocalFile(address).catch(ignoreError)
  }, [files.join()])

  unsent.current = isBusy ? [] : files

  /** The last tag is added while the question is open. */
  const newestSubmit = useRef(submit)
  newestSubmit.current = submit
  const canPublish = hasRequiredContent(article) && !isBusy
  /** The question says who will read it. */
  const onPublish = () => {
    if (!canPublish) return
    // On phones a press leaves the focus in the field for tags, which adds the last one when it is left.
    Keyboard.dismiss()
    const readers = article.visibility === VisibilityStatus.Internal ? 'INTERNAL' : 'PUBLIC'
    alertService(
      {
        title: translate('PUBLISH_ARTICLE_ALERT_TITLE_EXTENDED', {
          type: translate(`ARTICLE_VISIBILITY_STATUS_${readers}`),
        }),
        message: translate(`PUBLISH_ARTICLE_ALERT_MESSAGE_${readers}`, {title: article.title}),
        buttons: [
          {text: translate('PUBLISH_ARTICLE_ALERT_CANCEL'), style: 'cancel'},
          {text: translate('PUBLISH_ARTICLE_ALERT_ACTION'), onPress: () => newestSubmit.current()},
        ],
        options: {cancelable: true},
      },
      dispatch,
    )
  }

  /** A film that the server has may only be out of reach for a moment. */
  const onUnplayableVideo = () => {
    if (!isLocalUri(article.mainVideo ?? '')) return
    restoreMedia()
    setFailed(true)
    dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR))
  }

  return {
    editMode,
    articleId,
    ...editing,
    isPublishing: isBusy,
    percentSent,
    hasFailed: hasFailed && !isBusy,
    canPublish,
    onPublish,
    onAddMedia: () => navigation.navigate('AddMedia', route.params),
    onUnplayableVideo,
    onCancel: () => safelyGoBack(navigation, LIBRARY),
  }
}

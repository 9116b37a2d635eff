import {useEffect, useRef, useState} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {preFetchArticle} from '@/backend/library/article'
import {alertService} from '@/components/overlays/alert-service'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {ignoreError} from '@/core/async/do-nothing'
import {useBusy} from '@/core/async/useBusy'
import {EDIT_MODE_ADD, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_ADD_ARTICLE_ERROR,
  SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {
  LIBRARY,
  LIBRARY_ARTICLE_DETAIL,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_TAB_BAR,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {articleEdit, selectArticle, selectEditingArticle} from '@/state/article'
import {selectArticles} from '@/state/articles'
import {draftPlace} from '@/state/drafts'
import {type Article, VisibilityStatus} from '@/state/records/article'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {type EditedArticle, hasRequiredContent} from './edited-article'
import {getNewTitleFromArticle} from './new-title'
import {publishArticle} from './publish-article'

export type Props = ScreenProps<{editMode?: string; articleItemId?: string}>

const nothing: EditedArticle = {}

export const useEditContent = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const {getState} = useStore<RootState>()
  const translate = useTranslate()
  const {editMode = EDIT_MODE_ADD, articleItemId = ''} = route.params ?? {}
  const isNew = editMode === EDIT_MODE_ADD
  const [phase, setPhase] = useState<'loading' | 'missing' | 'open'>(isNew ? 'open' : 'loading')
  const [hasFailed, setFailed] = useState(false)
  const [isPublishing, runOnce] = useBusy()
  const [percentSent, setPercentSent] = useState(0)
  const article: EditedArticle = useSelector(selectEditingArticle) ?? nothing

  // A PIN lock takes a new post away unasked. Its texts are there again afterwards.
  const [draft] = useState(() => draftPlace<EditedArticle>({what: 'new post'}))
  const keepTexts = ({title, body, tags, visibility}: EditedArticle) => {
    if (isNew) draft.keep(title || body ? {title, body, tags, visibility} : undefined)
  }
  const {setDirty} = useConfirmNavigatingAway({
    onDiscard: () => keepTexts(nothing),
  })
  const untouched = useRef(article)
  // biome-ignore lint/correctness/useExhaustiveDependencies: with each change of the post
  useEffect(() => {
    const isTouched = article !== untouched.current
    setDirty(isTouched)
    if (isTouched) keepTexts(article)
  }, [article])

  const change = (changes: EditedArticle) =>
    dispatch(articleEdit({...selectEditingArticle(getState()), ...changes} as Partial<Article>))

  /** Begins with the post that was opened. An address may lead here before it is loaded. */
  const begin = async (isWanted = () => true) => {
    if (!selectEditingArticle(getState())?.id) {
      await preFetchArticle(dispatch, articleItemId).catch(ignoreError)
    }
    const opened = selectEditingArticle(getState()) ?? selectArticle(getState(), articleItemId)
    if (!isWanted()) return
    if (!opened.id) return setPhase('missing')
    change({...opened, title: getNewTitleFromArticle(editMode, translate, opened.title)})
    untouched.current = selectEditingArticle(getState()) ?? nothing
    setPhase('open')
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the editor opens
  useEffect(() => {
    if (isNew) {
      const kept = draft.read()
      if (kept) change(kept)
      return
    }
    let isOpen = true
    begin(() => isOpen)
    return () => {
      isOpen = false
    }
  }, [])

  const onFailed = () => {
    setFailed(true)
    dispatch(showSystemMessage(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR))
  }

  const publish = async () => {
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR))
    const isEdit = editMode === EDIT_MODE_EDIT
    const articleId = isEdit ? article.id || articleItemId : undefined
    if (isEdit && !articleId) return onFailed()
    setPercentSent(0)
    try {
      const published = await publishArticle({
        article,
        articleId,
        saved: selectArticle(getState(), articleId ?? ''),
        articles: selectArticles(getState()),
        onProgress: setPercentSent,
      })
      setDirty(false)
      keepTexts(nothing)
      // Whoever has gone on stays there.
      if (!navigation.isFocused()) return
      if (isEdit) {
        navigation.navigate(LIBRARY_ARTICLE_DETAIL, {articleItemId: published?.id ?? articleId})
      } else {
        const params = {screen: LIBRARY}
        navigation.navigate(REPRESENTATIVES_HOME, {screen: REPRESENTATIVES_TAB_BAR, params})
      }
    } catch (error) {
      if (!isViolatedInvariantError(error)) onFailed()
    }
  }

  const onPublish = () => {
    if (!hasRequiredContent(article)) return
    const isInternal = article.visibility === VisibilityStatus.Internal
    alertService(
      {
        title: translate('PUBLISH_ARTICLE_ALERT_TITLE_EXTENDED', {
          type: translate(`ARTICLE_VISIBILITY_STATUS_${isInternal ? 'INTERNAL' : 'PUBLIC'}`),
        }),
        message: translate(`PUBLISH_ARTICLE_ALERT_MESSAGE_${isInternal ? 'INTERNAL' : 'PUBLIC'}`, {
          title: article.title ?? '',
        }),
        buttons: [
          {text: translate('PUBLISH_ARTICLE_ALERT_CANCEL'), style: 'cancel'},
          {text: translate('PUBLISH_ARTICLE_ALERT_ACTION'), onPress: () => runOnce(publish)},
        ],
        options: {cancelable: true},
      },
      dispatch,
    )
  }

  return {
    editMode,
    article,
    change,
    phase,
    begin: () => begin(),
    hasFailed,
    isPublishing,
    percentSent,
    canPublish: hasRequiredContent(article),
    onPublish,
    onAddMedia: () => navigation.navigate('AddMedia'),
    onUnplayableVideo: () => {
      change({mainVideo: undefined})
      setFailed(true)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR))
    },
    onCancel: () => safelyGoBack(navigation),
  }
}

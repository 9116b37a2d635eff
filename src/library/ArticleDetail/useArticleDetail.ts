import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {trackArticleClosed, trackArticleOpened} from '@/backend/analytics/trackers'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {fetchArticle} from '@/backend/library/article'
import {removeArticle} from '@/backend/library/article-requests'
import {askConsent} from '@/components/overlays/ask-consent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {EDIT_MODE_DUPLICATE, EDIT_MODE_EDIT, PARAMETER_EDIT_MODE} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_ARTICLE_DETAIL_COPY_ERROR,
  SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR,
  SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
  SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR,
  SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS,
} from '@/core/settings/system-message-keys'
import {linkFromArticleId} from '@/core/text/article-links'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {LIBRARY, REPRESENTATIVES_ADD_ARTICLE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {articleEdit, selectArticle, selectArticleLoadingState} from '@/state/article'
import type {RootState} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

export type Props = ScreenProps<{articleItemId?: string}>

export const useArticleDetail = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const articleItemId = route.params?.articleItemId ?? ''
  const article = useSelector((state: RootState) => selectArticle(state, articleItemId))
  const isLoading = useSelector(selectArticleLoadingState)
  const [hasFailed, setFailed] = useState(false)
  const [isRemoving, setRemoving] = useState(false)
  const isRepresentative = sessionHolder.isRepresentative()

  const load = useCallback(
    async (isShown: () => boolean = () => true) => {
      if (!articleItemId) return
      const article = await fetchArticle(dispatch, articleItemId).catch(() => null)
      if (!isShown()) return
      const tell = article === null ? showSystemMessage : hideSystemMessage
      dispatch(tell(SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR))
      setFailed(article === null)
    },
    [dispatch, articleItemId],
  )
  useFocusEffect(
    useCallback(() => {
      let isShown = true
      load(() => isShown)
      return () => {
        isShown = false
      }
    }, [load]),
  )

  const title = useRef(article.title)
  title.current = article.title
  useEffect(() => {
    const facts = () => (title.current ? {ArticleTitle: title.current} : {})
    trackArticleOpened(facts())
    return () => {
      trackArticleClosed(facts())
    }
  }, [])

  const onCopyLink = () =>
    attempt(SYSTEM_MESSAGE_ARTICLE_DETAIL_COPY_ERROR, async () => {
      if (!article.id) return
      await writeToClipboard(linkFromArticleId(article.id))
      dispatch(showSystemMessage(SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED))
    })

  const openEditor = (editMode: string) => () => {
    if (!article.id) return
    dispatch(articleEdit(article))
    navigation.navigate(REPRESENTATIVES_ADD_ARTICLE, {
      screen: 'EditContent',
      params: {[PARAMETER_EDIT_MODE]: editMode, articleItemId},
    })
  }

  const deleteArticle = async () => {
    const organizationId = sessionHolder.getOrganizationId()
    if (!articleItemId || !organizationId) return
    setRemoving(true)
    await attempt(SYSTEM_MESSAGE_REMOVE_ARTICLE_ERROR, async () => {
      await withOrganizationInvariant(removeArticle({organizationId, articleId: articleItemId}))
      if (!navigation.isFocused()) return
      dispatch(showSystemMessage(SYSTEM_MESSAGE_REMOVE_ARTICLE_SUCCESS))
      openTab(navigation, LIBRARY)
    })
    setRemoving(false)
  }

  const askToDelete = () =>
    askConsent(
      {
        title: translate('ARTICLE_DETAIL_ALERT_TITLE_DELETE_POST'),
        message: translate('ARTICLE_DETAIL_ALERT_MESSAGE_DELETE_POST', {
          title: article.title ?? '',
        }),
        cancelText: translate('GENERIC_CANCEL'),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        onConfirm: deleteArticle,
      },
      dispatch,
    )

  const changes = [
    {
      id: 'duplicate-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_DUPLICATE',
      onPress: openEditor(EDIT_MODE_DUPLICATE),
    },
    {
      id: 'edit-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_EDIT',
      onPress: openEditor(EDIT_MODE_EDIT),
    },
    {
      id: 'delete-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_DELETE',
      destructive: true,
      onPress: askToDelete,
    },
  ]
  const actions = [
    {
      id: 'copy-link',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK',
      onPress: onCopyLink,
    },
    // Posts that the makers of the app have written can only be read.
    ...(article.isMaster ? [] : changes),
    {id: 'cancel', translation: 'GENERIC_CANCEL'},
  ]

  return {
    article,
    isLoading,
    hasFailed: hasFailed && !article.id,
    load: () => load(),
    isRemoving,
    isRepresentative,
    actions: isRepresentative ? actions : undefined,
    onCopyLink,
    onBack: () => safelyGoBack(navigation),
  }
}

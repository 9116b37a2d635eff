import {useDispatch} from 'react-redux'

import type {HeaderActionSheetItem} from '@/components/Header'
import {useAttempt} from '@/components/overlays/useAttempt'
import {writeToClipboard} from '@/core/device/write-to-clipboard'
import {EDIT_MODE_DUPLICATE, EDIT_MODE_EDIT, PARAMETER_EDIT_MODE} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED,
  SYSTEM_MESSAGE_COPY_ERROR,
} from '@/core/settings/system-message-keys'
import {linkFromArticleId} from '@/core/text/article-links'
import {safelyGoBack} from '@/navigation/navigation'
import {
  LIBRARY,
  type LIBRARY_ARTICLE_DETAIL,
  REPRESENTATIVES_ADD_ARTICLE,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {articleEdit} from '@/state/article'
import {sessionHolder} from '@/state/store/session-holder'
import {showSystemMessage} from '@/state/system-message'
import {useLoadedArticle} from './useLoadedArticle'
import {useReadingReport} from './useReadingReport'
import {useRemoveArticle} from './useRemoveArticle'

export type Props = ScreenProps<typeof LIBRARY_ARTICLE_DETAIL>

export const useArticleDetail = ({navigation, route}: Props) => {
  const dispatch = useDispatch()
  const attempt = useAttempt()
  const articleItemId = route.params?.articleItemId ?? ''
  const {article, ...loading} = useLoadedArticle(articleItemId)
  const {askToRemove, isRemoving} = useRemoveArticle(navigation, articleItemId)
  useReadingReport(article.title)
  const isRepresentative = sessionHolder.isRepresentative()

  const onCopyLink = () =>
    attempt(SYSTEM_MESSAGE_COPY_ERROR, async () => {
      if (!article.id) return
      await writeToClipboard(linkFromArticleId(article.id))
      dispatch(showSystemMessage(SYSTEM_MESSAGE_ARTICLE_DETAIL_LINK_COPIED))
    })

  const openEditor = (editMode: string) => {
    dispatch(articleEdit(article))
    navigation.navigate(REPRESENTATIVES_ADD_ARTICLE, {
      screen: 'EditContent',
      params: {[PARAMETER_EDIT_MODE]: editMode, articleItemId},
    })
  }

  const changes: HeaderActionSheetItem[] = [
    {
      id: 'duplicate-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_DUPLICATE',
      onPress: () => openEditor(EDIT_MODE_DUPLICATE),
    },
    {
      id: 'edit-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_EDIT',
      onPress: () => openEditor(EDIT_MODE_EDIT),
    },
    {
      id: 'delete-article',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_DELETE',
      destructive: true,
      onPress: () => askToRemove(article.title),
    },
  ]
  const actions: HeaderActionSheetItem[] = [
    {
      id: 'copy-link',
      translation: 'ARTICLE_DETAIL_ACTION_TITLE_COPY_LINK',
      onPress: onCopyLink,
    },
    // Posts that the makers of the app have written can only be read, and one that isn't there can't be changed.
    ...(article.id && !article.isMaster ? changes : []),
    {id: 'cancel', translation: 'GENERIC_CANCEL'},
  ]

  return {
    article,
    ...loading,
    isRemoving,
    isRepresentative,
    actions: isRepresentative ? actions : undefined,
    onCopyLink,
    onBack: () => safelyGoBack(navigation, LIBRARY),
  }
}

import {useState} from 'react'
import {useDispatch, useStore} from 'react-redux'
import {alertService} from '@/components/overlays/alert-service'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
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
import {selectArticle} from '@/state/article'
import {selectArticles} from '@/state/articles'
import {VisibilityStatus} from '@/state/records/article'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {hasRequiredContent} from './edited-article'
import {publishArticle} from './publish-article'
import {useArticleDraft} from './useArticleDraft'

export type Props = ScreenProps<{editMode?: string; articleItemId?: string}>

export const useEditContent = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const {getState} = useStore<RootState>()
  const translate = useTranslate()
  const attempt = useAttempt()
  const {editMode = EDIT_MODE_ADD, articleItemId = ''} = route.params ?? {}
  const [hasFailed, setFailed] = useState(false)
  const [isPublishing, runOnce] = useBusy()
  const [percentSent, setPercentSent] = useState(0)
  const post = useArticleDraft(editMode, articleItemId)
  const {article, change} = post

  const publish = async () => {
    const isEdit = editMode === EDIT_MODE_EDIT
    const articleId = isEdit ? article.id || articleItemId : undefined
    setPercentSent(0)
    const saved = await attempt(SYSTEM_MESSAGE_ADD_ARTICLE_ERROR, async () => {
      if (isEdit && !articleId) throw new Error('The edited post has no id')
      const published = await publishArticle({
        article: articleId ? await post.bringUpToDate() : article,
        articleId,
        saved: selectArticle(getState(), articleId ?? ''),
        articles: selectArticles(getState()),
        onProgress: setPercentSent,
      })
      return {articleItemId: published?.id ?? articleId}
    })
    if (!saved) return setFailed(true)
    post.setDirty(false)
    post.forget()
    // Whoever has gone on stays there.
    if (!navigation.isFocused()) return
    const editor = navigation.getParent<Navigation>() ?? navigation
    if (isEdit) leaveFor(editor, LIBRARY_ARTICLE_DETAIL, saved)
    else openTab(editor, LIBRARY)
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
    phase: post.phase,
    begin: post.begin,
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

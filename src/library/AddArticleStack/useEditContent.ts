import {useState} from 'react'
import {useDispatch} from 'react-redux'

import {isLocalUri} from '@/components/media-upload/file-facts'
import {EDIT_MODE_ADD, EDIT_MODE_EDIT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR} from '@/core/settings/system-message-keys'
import {leaveFor, safelyGoBack} from '@/navigation/navigation'
import {openTab} from '@/navigation/open-tab'
import {LIBRARY, LIBRARY_ARTICLE_DETAIL} from '@/navigation/route-names'
import type {Navigation, ScreenProps} from '@/navigation/types'
import {showSystemMessage} from '@/state/system-message'
import {hasRequiredContent} from './edited-article'
import {useArticleDraft} from './useArticleDraft'
import {usePublishing} from './usePublishing'

export type Props = ScreenProps<'EditContent'>

export const useEditContent = ({navigation, route}: Props) => {
  const dispatch = useDispatch()
  const {editMode = EDIT_MODE_ADD, articleItemId = ''} = route.params ?? {}
  /** Of the post that is changed. */
  const articleId = editMode === EDIT_MODE_EDIT ? articleItemId : undefined
  // First: while it publishes, the draft asks nothing.
  const {askToPublish, hasFailed, ...publishing} = usePublishing()
  const {bringUpToDate, finish, restoreMedia, ...draft} = useArticleDraft(editMode, articleItemId)
  const {article} = draft
  const [lacksFilm, setLacksFilm] = useState(false)

  const onPublished = (publishedId: string) => {
    finish()
    // Whoever has gone on stays there.
    if (!navigation.isFocused()) return
    const editor = navigation.getParent<Navigation>() ?? navigation
    if (articleId) leaveFor(editor, LIBRARY_ARTICLE_DETAIL, {articleItemId: publishedId})
    else openTab(editor, LIBRARY)
  }
  const canPublish = hasRequiredContent(article) && !publishing.isPublishing
  const onPublish = () => {
    if (!canPublish) return
    askToPublish({
      article,
      articleId,
      prepare: articleId ? bringUpToDate : async () => article,
      onPublished,
    })
  }

  /** A film that the server has may only be out of reach for a moment. */
  const onUnplayableVideo = () => {
    if (!isLocalUri(article.mainVideo ?? '')) return
    restoreMedia()
    setLacksFilm(true)
    dispatch(showSystemMessage(SYSTEM_MESSAGE_VIDEO_PREVIEW_ERROR))
  }

  return {
    editMode,
    articleId,
    ...draft,
    ...publishing,
    hasFailed: hasFailed || lacksFilm,
    canPublish,
    onPublish,
    onAddMedia: () => navigation.navigate('AddMedia', route.params),
    onUnplayableVideo,
    onCancel: () => safelyGoBack(navigation, LIBRARY),
  }
}

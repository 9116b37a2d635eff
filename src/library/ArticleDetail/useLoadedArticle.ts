import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {fetchArticle} from '@/backend/library/article'
import {SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR} from '@/core/settings/system-message-keys'
import {selectArticle, selectArticleLoadingState} from '@/state/article'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

/** The post as the store knows it, loaded anew each time that its screen comes to the front. */
export const useLoadedArticle = (articleId: string) => {
  const dispatch = useDispatch<Dispatch>()
  const article = useSelector((state: RootState) => selectArticle(state, articleId))
  const isLoading = useSelector(selectArticleLoadingState)
  const [hasFailed, setFailed] = useState(false)

  const load = useCallback(
    async (isShown: () => boolean = () => true) => {
      if (!articleId) return
      const loaded = await fetchArticle(dispatch, articleId).catch(() => null)
      if (!isShown()) return
      const tell = loaded === null ? showSystemMessage : hideSystemMessage
      dispatch(tell(SYSTEM_MESSAGE_ARTICLE_DETAIL_ERROR))
      setFailed(loaded === null)
    },
    [dispatch, articleId],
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

  return {article, isLoading, hasFailed: hasFailed && !article.id, load: () => load()}
}

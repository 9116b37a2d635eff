/*
 * Gathers what the library screen shows and does: it reads the posts from the store, filters and
 * ranks them for the query, and cuts the result to the rows wanted so far. Focus, a timer and the
 * retry button share refreshArticles, which lets one refresh run at a time. Rows in view move the
 * cut forward and have their posts loaded ahead.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {useDispatch, useSelector, useStore} from 'react-redux'

import {reFetchArticles} from '@/backend/library/articles'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {
  ARTICLE_LIST_INCREMENT,
  ARTICLE_LIST_INITIAL_LAST_INDEX,
  PARAMETER_ARTICLE_ITEM_ID,
  POLLING_INTERVAL_ARTICLE_LIST,
} from '@/core/settings/constants'
import {formatOrganizationName} from '@/core/text/organization-name'
import {useTranslate} from '@/core/translate'
import {searchArticles, visibleArticles} from '@/library/article-search'
import {LIBRARY_ARTICLE_DETAIL, REPRESENTATIVES_ADD_ARTICLE} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectArticles, selectArticlesError, selectArticlesLoading} from '@/state/articles'
import {selectWorkspaceName} from '@/state/organization'
import type {RootState} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {usePrefetch} from './usePrefetch'

export const useLibraryMaster = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const store = useStore<RootState>()
  const translate = useTranslate()
  const workspaceName = useSelector(selectWorkspaceName)
  const articles = useSelector(selectArticles)
  const isLoading = useSelector(selectArticlesLoading)
  const hasFailed = useSelector(selectArticlesError)
  const isRepresentative = sessionHolder.isRepresentative()
  const [query, setQuery] = useState('')
  const [lastIndex, setLastIndex] = useState(ARTICLE_LIST_INITIAL_LAST_INDEX)
  const prefetch = usePrefetch()

  // The tab and the app may come to the front together.
  const isRefreshing = useRef(false)
  // Asks the store itself for the loading state. Were isLoading a dependency, each change of it
  // would make a new callback, and the focus effect below would fetch again.
  const refreshArticles = useCallback(async () => {
    if (isRefreshing.current || selectArticlesLoading(store.getState())) return
    isRefreshing.current = true
    // The error is swallowed so that the next line runs after a failure, too; otherwise the flag
    // would stay set and block later refreshes.
    await reFetchArticles(dispatch).catch(ignoreError)
    isRefreshing.current = false
  }, [dispatch, store])

  useFocusEffect(
    useCallback(() => {
      refreshArticles()
    }, [refreshArticles]),
  )
  useInterval(refreshArticles, POLLING_INTERVAL_ARTICLE_LIST)

  // The list keeps the first one that it is given.
  const onViewableItemsChanged = useCallback(
    ({viewableItems}: {viewableItems: {index: number | null; item: {id: string}}[]}) => {
      // Undefined when nothing is in view, and null is possible by type. The loose comparison
      // catches both but lets index 0 through.
      const last = viewableItems.at(-1)?.index
      if (last == null) return
      // Follows the view in both directions: scrolling back up shortens the list again.
      setLastIndex(last + ARTICLE_LIST_INCREMENT)
      prefetch(viewableItems.map(({item}) => item.id))
    },
    [prefetch],
  )

  // The counts need the full result, so it is cut only for `rows`. A failure counts only without
  // any posts; after a failed refresh the old ones stay.
  const found = searchArticles(articles, query, isRepresentative)
  return {
    title: formatOrganizationName(workspaceName, translate),
    isRepresentative,
    isLoading,
    hasFailed: hasFailed && articles.length === 0,
    query,
    setQuery,
    rows: found.slice(0, lastIndex),
    counts: {
      totalCount: visibleArticles(articles, isRepresentative).length,
      filteredCount: found.length,
    },
    hasMore: found.length > lastIndex + 1,
    reload: refreshArticles,
    // Counts from the rows that exist. If a search leaves 3 posts while the index is at 40, the
    // next step starts from 3, so reaching the end again and again doesn't push the index ever
    // further.
    showMore: () => setLastIndex(index => Math.min(index, found.length) + ARTICLE_LIST_INCREMENT),
    onViewableItemsChanged,
    openArticleDetail: useCallback(
      (articleId: string) =>
        navigation.navigate(LIBRARY_ARTICLE_DETAIL, {[PARAMETER_ARTICLE_ITEM_ID]: articleId}),
      [navigation],
    ),
    addArticle: () => navigation.navigate(REPRESENTATIVES_ADD_ARTICLE),
  }
}

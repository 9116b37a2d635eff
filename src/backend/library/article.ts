import {trackArticle} from '@/backend/analytics/trackers'
import {load} from '@/backend/guards/load'
import {assertNonNull} from '@/core/assert'
import {articleFailure, articleLoading, articleSuccess} from '@/state/article'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {getArticle} from './article-requests'

const loadArticle = (dispatch: Dispatch, articleId: string, isQuiet = false) => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  return load(dispatch, {
    what: `article ${articleId}`,
    organizationId,
    ask: () => getArticle({organizationId, articleId}),
    store: articleSuccess,
    ...(!isQuiet && {begin: articleLoading, fail: articleFailure}),
  })
}

/** Loads a post that somebody opens, and reports that it was read. */
export const fetchArticle = async (dispatch: Dispatch, articleId: string) => {
  const article = await loadArticle(dispatch, articleId)
  if (article) trackArticle(article.title ?? '')
  return article
}

/** Loads a post that stands in a list, so that it opens at once. Nothing on screen tells that it runs. */
export const preFetchArticle = async (dispatch: Dispatch, articleId: string) => {
  await loadArticle(dispatch, articleId, true)
}

import {trackArticle} from '@/backend/analytics/trackers'
import {load, storeSaved} from '@/backend/guards/load'
import {assertNonNull} from '@/core/assert'
import {articleFailure, articleLoading, articleSuccess} from '@/state/article'
import {articleRemoved} from '@/state/articles'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import * as requests from './article-requests'

const openOrganization = () =>
  assertNonNull(sessionHolder.getOrganizationId(), 'No organization id available')

const loadArticle = (dispatch: Dispatch, articleId: string, isQuiet = false) => {
  const organizationId = openOrganization()
  return load(dispatch, {
    what: `article ${articleId}`,
    organizationId,
    ask: () => requests.getArticle({organizationId, articleId}),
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

/** Deletes a post for everybody. The list may take a while to load anew, so it goes from there at once. */
export const removeArticle = async (dispatch: Dispatch, articleId: string) => {
  const organizationId = openOrganization()
  await requests.removeArticle({organizationId, articleId})
  storeSaved(dispatch, {what: 'articles', organizationId, action: articleRemoved(articleId)})
}

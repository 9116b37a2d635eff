import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {baseUrl, getRequest, joinPath, options} from '@/backend/http'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {articlesFailure, articlesLoading, articlesSuccess} from '@/state/articles'
import {ErrorCode, updateError} from '@/state/error'
import type {ArticleListItem} from '@/state/records/article'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

type ArticleRecord = Partial<ArticleListItem>

const getArticles = (organizationId: string) =>
  getRequest<ArticleRecord[]>(
    joinPath(baseUrl, 'library', 'articles', `?organizationId=${organizationId}`),
    undefined,
    options,
  )

const toListItem = (article: ArticleRecord): ArticleListItem => ({
  id: article.id ?? '',
  title: article.title ?? '',
  listImage: article.listImage ?? '',
  listImageHighResolution: article.listImageHighResolution ?? '',
  listVideo: article.listVideo ?? '',
  tags: article.tags ?? [],
  isInternal: article.isInternal,
  createdAt: article.createdAt ?? '',
  updatedAt: article.updatedAt ?? '',
})

const getOrganizationId = () =>
  assertNonNull(sessionHolder.getOrganizationId(), 'No organization id available')

const loadArticles = async (dispatch: Dispatch, organizationId: string) => {
  const records = await withOrganizationInvariant(getArticles(organizationId))
  const articles = records.map(toListItem)
  dispatch(
    articlesSuccess(articles, Object.fromEntries(articles.map(article => [article.id, article]))),
  )
  return articles
}

/** Loads the open workspace's posts. Gives nothing when another one was opened meanwhile. */
export const fetchArticles = async (dispatch: Dispatch) => {
  try {
    const organizationId = getOrganizationId()
    dispatch(articlesLoading())
    return await loadArticles(dispatch, organizationId)
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    logger.info(`Failed to fetch articles ${error}`)
    dispatch(articlesFailure(error))
    dispatch(updateError(ErrorCode.FailedToFetchArticles))
    throw error
  }
}

/** Refreshes the posts while people read them: nothing on screen tells that it runs. */
export const reFetchArticles = async (dispatch: Dispatch) => {
  try {
    await loadArticles(dispatch, getOrganizationId())
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    dispatch(articlesFailure(error))
    throw error
  }
}

import {load} from '@/backend/guards/load'
import {baseUrl, getRequest, joinPath, options} from '@/backend/http'
import {assertNonNull} from '@/core/assert'
import {articlesFailure, articlesLoading, articlesSuccess} from '@/state/articles'
import {ErrorCode} from '@/state/error'
import type {ArticleListItem} from '@/state/records/article'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

type ArticleRecord = Partial<ArticleListItem>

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

const getArticles = async () => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  const url = joinPath(baseUrl, 'library', 'articles', `?organizationId=${organizationId}`)
  return (await getRequest<ArticleRecord[]>(url, undefined, options)).map(toListItem)
}

const articlesLoad = {
  what: 'articles',
  ask: getArticles,
  store: (articles: ArticleListItem[]) =>
    articlesSuccess(articles, Object.fromEntries(articles.map(article => [article.id, article]))),
  fail: articlesFailure,
}

/** Loads the open workspace's posts. */
export const fetchArticles = (dispatch: Dispatch) =>
  load(dispatch, {
    ...articlesLoad,
    begin: articlesLoading,
    errorCode: ErrorCode.FailedToFetchArticles,
  })

/** Refreshes the posts while people read them: nothing on screen tells that it runs. */
export const reFetchArticles = (dispatch: Dispatch) => load(dispatch, articlesLoad)

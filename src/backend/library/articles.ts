/*
 * Loads the posts of the open workspace into the store, either visibly or quietly. Both ways share
 * one description of the load and differ only in `begin`, so a quiet refresh that fails still has
 * `articlesFailure` to report it.
 */
import type {ArticleListItem} from '@/api-clients/library'
import {load} from '@/backend/guards/load'
import {assertNonNull} from '@/core/assert'
import {articlesFailure, articlesLoading, articlesSuccess} from '@/state/articles'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {getArticles} from './article-requests'

/**
 * Reads the workspace when the question is asked, not when this module loads.
 */
const getOwnArticles = async () => {
  const organizationId = assertNonNull(
    sessionHolder.getOrganizationId(),
    'No organization id available',
  )
  return getArticles({organizationId})
}

const articlesLoad = {
  what: 'articles' as const,
  ask: getOwnArticles,
  // Gives the posts twice: as a list in the server's order, and keyed by id for lookup. Posts a
  // and b become {a: …, b: …}; of two with the same id, the later one wins there.
  store: (articles: ArticleListItem[]) =>
    articlesSuccess(articles, Object.fromEntries(articles.map(article => [article.id, article]))),
  fail: articlesFailure,
}

/** Loads the open workspace's posts. */
export const fetchArticles = (dispatch: Dispatch) =>
  load(dispatch, {
    ...articlesLoad,
    begin: articlesLoading,
  })

/** Refreshes the posts while people read them: nothing on screen tells that it runs. */
export const reFetchArticles = (dispatch: Dispatch) => load(dispatch, articlesLoad)

/*
 * Holds the post list twice: in order for showing it, and by id for looking up one item. Both are
 * replaced together when a load succeeds, and both come from the caller, who has to build them
 * from the same posts.
 */
import type {ArticleListItem} from '@/api-clients/library'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, type LoadingState, notLoaded} from './store/loading-state'
import type {RootState} from './store/root-reducer'

type ArticlesMap = Record<string, ArticleListItem>

interface ArticlesState extends LoadingState<ArticleListItem[]> {
  dataMap: ArticlesMap
}

/**
 * Loading is true from the start, so the list counts as loading before the first request has been
 * sent.
 */
const initial: ArticlesState = {...notLoaded([]), loading: true, dataMap: {}}

/** The workspace's posts, as a list and by id. */
export const articlesReducer = createReducer(initial, {
  ARTICLES_LOADING: state => ({...state, loading: true}),
  ARTICLES_SUCCESS: (
    state,
    {articles, articlesMap}: {articles: ArticleListItem[]; articlesMap: ArticlesMap},
  ) => ({...finishLoading(state, articles), dataMap: articlesMap}),
  // Takes the post out of the list only. The lookup by id still finds it until the next successful
  // load replaces the map.
  ARTICLE_REMOVED: (state, articleId: string) => ({
    ...state,
    data: state.data.filter(({id}) => id !== articleId),
  }),
  ARTICLES_FAILURE: (state, {error}: {error: unknown}) => ({
    ...state,
    ...failLoading(state, error),
  }),
})

export const articlesLoading = () => ({type: 'ARTICLES_LOADING'})
export const articlesSuccess = (articles: ArticleListItem[], articlesMap: ArticlesMap) => ({
  type: 'ARTICLES_SUCCESS',
  payload: {articles, articlesMap},
})
export const articleRemoved = (articleId: string) => ({type: 'ARTICLE_REMOVED', payload: articleId})
export const articlesFailure = (error: unknown) => ({type: 'ARTICLES_FAILURE', payload: {error}})

/**
 * Stands in for an id that isn't in the map, with the two fields set that callers may read without
 * a check.
 */
const notListed: Partial<ArticleListItem> & Pick<ArticleListItem, 'title' | 'listImage'> = {
  title: '',
  listImage: '',
}

export const selectArticles = (state: RootState) => state.articles.data
export const selectArticleListItem = (state: RootState, id: string) =>
  state.articles.dataMap[id] ?? notListed
export const selectArticlesLoading = (state: RootState) => state.articles.loading
export const selectArticlesError = (state: RootState) => state.articles.error

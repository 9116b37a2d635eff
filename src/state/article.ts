/*
 * Keeps opened posts by id next to the one draft that the editor is working on. The two share a
 * state but not their changes: loading actions spread the old state and so carry the draft along,
 * and edit actions leave the loaded posts alone.
 */
import {FILE_PICKER_TYPE_IMAGE} from '@/core/settings/constants'
import type {Article} from './records/article'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, type LoadingState, notLoaded} from './store/loading-state'
import type {RootState} from './store/root-reducer'

interface ArticleState extends LoadingState<Record<string, Article>> {
  /** The post that the editor has open. */
  editingArticle?: Partial<Article>
}
interface PickedMedia {
  uri: string
  type: string
}

/** The posts that were opened, by id. */
export const articleReducer = createReducer(notLoaded({}) as ArticleState, {
  ARTICLE_LOADING: state => ({...state, loading: true}),
  // Posts load in the background too, so what the editor holds must stay.
  ARTICLE_SUCCESS: (state, article: Article) => ({
    ...state,
    ...finishLoading(state, {...state.data, [article.id]: article}),
  }),
  ARTICLE_FAILURE: (state, error: unknown) => ({...state, ...failLoading(state, error)}),
  // Replaces the draft as a whole, so the caller has to pass the fields that should be kept.
  ARTICLE_EDIT: (state, editingArticle: Partial<Article>) => ({...state, editingArticle}),
  ARTICLE_EDIT_UPDATE_MEDIA: (state, {uri, type}: PickedMedia) => {
    // Both media are taken out before one is put back, so a draft never keeps an old film beside a
    // new picture. From {title, mainImage: 'old', mainVideo: 'old'} and a picked image 'new' comes
    // {title, mainImage: 'new'}. Without a draft, the result holds just the medium.
    const {mainImage, mainVideo, ...article} = state.editingArticle ?? {}
    // Any type other than the image constant is stored as a film.
    const media = type === FILE_PICKER_TYPE_IMAGE ? {mainImage: uri} : {mainVideo: uri}
    return {...state, editingArticle: {...article, ...media}}
  },
  CLEAR_ARTICLE_EDIT: state => ({...state, editingArticle: undefined}),
})

export const articleLoading = () => ({type: 'ARTICLE_LOADING'})
export const articleSuccess = (article: Article) => ({type: 'ARTICLE_SUCCESS', payload: article})
export const articleFailure = (error: unknown) => ({type: 'ARTICLE_FAILURE', payload: error})
export const articleEdit = (article: Partial<Article>) => ({
  type: 'ARTICLE_EDIT',
  payload: article,
})
export const articleEditUpdateMedia = (media: PickedMedia) => ({
  type: 'ARTICLE_EDIT_UPDATE_MEDIA',
  payload: media,
})
export const clearUnsavedArticle = () => ({type: 'CLEAR_ARTICLE_EDIT'})

/**
 * One shared object, so an unknown id yields the same reference each time and doesn't cause
 * needless renders.
 */
const notFound: Partial<Article> = {}

export const selectArticle = (state: RootState, id: string) => state.article.data[id] ?? notFound
export const selectArticleLoadingState = (state: RootState) => state.article.loading
export const selectEditingArticle = (state: RootState) => state.article.editingArticle

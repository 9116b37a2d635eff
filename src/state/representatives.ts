/*
 * Holds the representatives as one list with its loading state. The former list stays readable
 * while a reload runs and after it fails.
 */
import type {Contact} from './records/contact'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, notLoaded, startLoading} from './store/loading-state'
import type {RootState} from './store/root-reducer'

/**
 * The shared handlers take the payload as it is, so a success must carry the bare array and a
 * failure the bare error.
 */
export const representativesReducer = createReducer(notLoaded<Contact[]>([]), {
  REPRESENTATIVES_LOADING: startLoading,
  REPRESENTATIVES_SUCCESS: finishLoading,
  REPRESENTATIVES_FAILURE: failLoading,
})

export const representativesLoading = () => ({type: 'REPRESENTATIVES_LOADING'})
export const representativesSuccess = (representatives: Contact[]) => ({
  type: 'REPRESENTATIVES_SUCCESS',
  payload: representatives,
})
export const representativesFailure = (error: unknown) => ({
  type: 'REPRESENTATIVES_FAILURE',
  payload: error,
})

export const selectRepresentatives = (state: RootState) => state.representatives.data

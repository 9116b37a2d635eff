import type {Store, UnknownAction} from 'redux'
import type {ThunkDispatch} from 'redux-thunk'

import {assertNonNull} from '@/core/assert'
import type {RootState} from './root-reducer'

export type Dispatch = ThunkDispatch<RootState, undefined, UnknownAction>
export type AppStore = Store<RootState> & {dispatch: Dispatch}

// Apart from the store's making, so that slices and services can reach the store without importing every slice.
let store: AppStore | undefined

export const keepStore = (created: AppStore) => {
  store = created
}

export const getStore = () => store
export const getState = () => store?.getState()
/** For what can't happen before the store is there. */
export const currentState = () => assertNonNull(getState())
export const getDispatch = () => store?.dispatch

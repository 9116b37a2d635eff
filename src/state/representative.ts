import {createSelector} from 'reselect'

import {selectUserInfo, selectUserUuid} from './login-state'
import type {Contact} from './records/contact'
import {createReducer} from './store/create-reducer'
import {failLoading, finishLoading, notLoaded, startLoading} from './store/loading-state'
import type {RootState} from './store/root-reducer'

// The record is empty until it has been loaded.
const initial = notLoaded<Partial<Contact>>({})

export const representativeReducer = createReducer(initial, {
  REPRESENTATIVE_LOADING: startLoading,
  REPRESENTATIVE_SUCCESS: finishLoading,
  REPRESENTATIVE_FAILURE: failLoading,
})

export const representativeLoading = () => ({type: 'REPRESENTATIVE_LOADING'})
export const representativeSuccess = (representative: Contact) => ({
  type: 'REPRESENTATIVE_SUCCESS',
  payload: representative,
})
export const representativeFailure = (error: unknown) => ({
  type: 'REPRESENTATIVE_FAILURE',
  payload: error,
})

/** The signed-in representative's own record. The login knows who they are, too, if it can't be loaded. */
export const selectRepresentative = createSelector(
  [(state: RootState) => state.representative.data, selectUserUuid, selectUserInfo],
  (record, id = '', user) => ({
    id,
    type: 'representative' as const,
    firstName: user?.firstName ?? '',
    lastName: user?.lastName ?? '',
    phoneNumber: user?.phoneNumber ?? '',
    ...record,
  }),
)

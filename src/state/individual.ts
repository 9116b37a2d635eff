import type {Contact} from './records/contact'
import {createReducer} from './store/create-reducer'
import {finishLoading, notLoaded} from './store/loading-state'
import type {RootState} from './store/root-reducer'

// The record is empty until it has been loaded.
export const individualReducer = createReducer(notLoaded<Partial<Contact>>({}), {
  INDIVIDUAL_SUCCESS: finishLoading,
})

export const individualSuccess = (individual: Contact) => ({
  type: 'INDIVIDUAL_SUCCESS',
  payload: individual,
})

/** The signed-in patient's own record. */
export const selectIndividual = (state: RootState) => state.individual.data

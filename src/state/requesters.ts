/*
 * Stores the list whole at each success. No action marks the start of a load, so isLoaded is what
 * tells an empty list from one that hasn't come yet.
 */
import type {Requester} from './records/contact'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/** The people who ask to join the workspace. */
export const requestersReducer = createReducer(
  {data: [] as Requester[], error: false, isLoaded: false},
  {
    REQUESTERS_SUCCESS: (_, {requesters}: {requesters: Requester[]}) => ({
      data: requesters,
      error: false,
      isLoaded: true,
    }),
    // The former list and isLoaded stay, so isLoaded may be true beside an error.
    REQUESTERS_FAILURE: state => ({...state, error: true}),
  },
)

export const requestersSuccess = (requesters: Requester[]) => ({
  type: 'REQUESTERS_SUCCESS',
  payload: {requesters},
})
export const requestersFailure = () => ({type: 'REQUESTERS_FAILURE'})

export const selectRequesters = (state: RootState) => state.requesters.data

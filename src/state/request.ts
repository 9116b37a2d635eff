/*
 * Holds one request at a time with its loading and error flags. A load begins with requestLoading
 * and ends with requestSuccess or requestFailure.
 */
import type {ContactRequest} from '@/api-clients/organizations/RequestersApi'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

/**
 * Blank rather than undefined, so that readers can use the fields and loop over the form before
 * anything is loaded.
 */
const emptyRequest: ContactRequest = {
  id: '',
  phoneNumber: '',
  firstName: '',
  lastName: '',
  nin: '',
  introduction: '',
  numberOfQuestions: 0,
  epilogue: '',
  form: [],
}

/** What one requester answered. Emptied before each load, so that nobody sees another's answers. */
export const requestReducer = createReducer(
  {data: emptyRequest, error: false, loading: false},
  {
    REQUEST_LOADING: () => ({data: emptyRequest, error: false, loading: true}),
    REQUEST_SUCCESS: (_, {request}: {request: ContactRequest}) => ({
      data: request,
      error: false,
      loading: false,
    }),
    // Keeps the data as it is: after REQUEST_LOADING that is emptyRequest, so a failed load shows
    // the error beside blank answers.
    REQUEST_FAILURE: state => ({...state, error: true, loading: false}),
  },
)

export const requestLoading = () => ({type: 'REQUEST_LOADING'})
export const requestSuccess = (request: ContactRequest) => ({
  type: 'REQUEST_SUCCESS',
  payload: {request},
})
export const requestFailure = () => ({type: 'REQUEST_FAILURE'})

export const selectRequest = (state: RootState) => state.request.data
export const selectRequestLoading = (state: RootState) => state.request.loading
export const selectRequestError = (state: RootState) => state.request.error

/*
 * Keeps which modal is open and whether it was answered. A full round goes from {dialog} to
 * {dialog, response: true}, then to {response: true} once hidden.
 */
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

interface Dialog {
  /** Its name. */
  contentComponent: string
  params: object
}

const initial: {dialog?: Dialog; response?: boolean} = {}

export const actionModalReducer = createReducer(initial, {
  // An answer that nobody collected must not count as the next modal's.
  SHOW_ACTION_MODAL: (_, dialog: Dialog) => ({dialog}),
  // The answer outlives the dialog, so whoever opened it can still collect it after it has closed.
  HIDE_ACTION_MODAL: ({response}) => ({response}),
  RESPOND_ACTION_MODAL: ({dialog}) => ({dialog, response: true}),
  // Marks the answer as collected and leaves an open dialog alone.
  RESPONSE_PROCESSED_ACTION_MODAL_ACTION: ({dialog}) => ({dialog}),
})

export const hideActionModal = () => ({type: 'HIDE_ACTION_MODAL'})
export const respondActionModal = () => ({type: 'RESPOND_ACTION_MODAL'})
export const actionModalResponseProcessed = () => ({type: 'RESPONSE_PROCESSED_ACTION_MODAL_ACTION'})

export const selectActionModalState = (state: RootState) => state.actionModal

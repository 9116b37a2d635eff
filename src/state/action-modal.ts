import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export type ActionModalName =
  | 'About'
  | 'AllowAccessPhoneContacts'
  | 'CallRating'
  | 'CallRatingFeedback'
  | 'ContactAddedSummary'
  | 'CreatePin'
  | 'HowToConnect'
  | 'ImportContacts'
  | 'IndividualPushNotificationPermission'
  | 'InviteConfirmation'
  | 'JoinCallAsGuest'
  | 'LeftMeetingAsGuest'
  | 'RepresentativeAllowNotifications'

interface Dialog {
  contentComponent: ActionModalName
  params: object
}

const initial: {dialog?: Dialog; response?: boolean} = {}

export const actionModalReducer = createReducer(initial, {
  // An answer that nobody collected must not count as the next modal's.
  SHOW_ACTION_MODAL: (_, dialog: Dialog) => ({dialog}),
  HIDE_ACTION_MODAL: ({response}) => ({response}),
  RESPOND_ACTION_MODAL: ({dialog}) => ({dialog, response: true}),
  RESPONSE_PROCESSED_ACTION_MODAL_ACTION: ({dialog}) => ({dialog}),
})

export const showActionModal = (contentComponent: ActionModalName, params: object = {}) => ({
  type: 'SHOW_ACTION_MODAL',
  payload: {contentComponent, params},
})
export const hideActionModal = () => ({type: 'HIDE_ACTION_MODAL'})
export const respondActionModal = () => ({type: 'RESPOND_ACTION_MODAL'})
export const actionModalResponseProcessed = () => ({type: 'RESPONSE_PROCESSED_ACTION_MODAL_ACTION'})

export const selectActionModalState = (state: RootState) => state.actionModal

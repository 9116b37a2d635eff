/*
 * Joins the slice reducers into one state object and adds a reset that spans them. Any action but
 * RESET_APP goes straight to the combined reducer. A reset first cuts the state down to the slices
 * to keep, then runs the same reducer, which fills each gap with that slice's initial value. So a
 * new slice is covered by the reset as soon as it is in the table.
 */
import {combineReducers} from 'redux'

import {actionModalReducer} from './action-modal'
import {actionSheetReducer} from './action-sheet'
import {alertsViewerReducer} from './alerts-viewer'
import {articleReducer} from './article'
import {articlesReducer} from './articles'
import {attachmentViewerReducer} from './attachment-viewer'
import {broadcastReducer} from './broadcast'
import {calendarSettingsReducer} from './calendar-settings'
import {carePlansReducer} from './care-plans'
import {chatGroupsReducer} from './chat-groups'
import {
  contactsReducer,
  currentContactReducer,
  fetchContactsReducer,
  importContactsReducer,
  newContractReducer,
} from './contacts'
import {deepLinkingReducer} from './deep-linking'
import {editClinicReducer} from './edit-clinic'
import {errorReducer} from './error'
import {filePromptReducer} from './file-prompt'
import {groupReducer} from './group'
import {homeTabReducer} from './home-tab'
import {individualReducer} from './individual'
import {invitationsReducer} from './invitations'
import {localSettingReducer} from './local-settings'
import {loginStateReducer} from './login-state'
import {meetingsReducer} from './meetings'
import {messagesReducer} from './messages'
import {openExternalLinkReducer} from './open-external-link'
import {orgMessagesReducer} from './org-messages'
import {organizationReducer} from './organization'
import {organizationUnreadCountReducer} from './organization-unread-count'
import {organizationsReducer} from './organizations'
import {phoneNumberReducer} from './phone-number'
import {quickLinksReducer} from './quick-links'
import {representativeReducer} from './representative'
import {representativesReducer} from './representatives'
import {requestReducer} from './request'
import {requestersReducer} from './requesters'
import {scheduledMessagesReducer} from './scheduled-messages'
import {sendMessageReducer} from './send-message'
import {splashScreenReducer} from './splash-screen'
import {systemMessageReducer} from './system-message'
import {tasksReducer} from './tasks'
import {videoBannerReducer} from './video-banner'
import {workspaceReducer} from './workspace'

export const RESET_APP = 'RESET_APP'

/**
 * The keys are the names under which the state is read and by which resetApp keeps slices, so
 * renaming one affects both. They needn't match the reducers' names: newContact belongs to
 * newContractReducer. 'edit-clinic' and 'deep-linking' need brackets to be read.
 */
const slices = combineReducers({
  article: articleReducer,
  articles: articlesReducer,
  attachmentViewer: attachmentViewerReducer,
  alertsViewer: alertsViewerReducer,
  contacts: contactsReducer,
  currentContact: currentContactReducer,
  importContacts: importContactsReducer,
  newContact: newContractReducer,
  individual: individualReducer,
  carePlans: carePlansReducer,
  scheduledMessages: scheduledMessagesReducer,
  messages: messagesReducer,
  orgMessages: orgMessagesReducer,
  organization: organizationReducer,
  organizations: organizationsReducer,
  representative: representativeReducer,
  representatives: representativesReducer,
  group: groupReducer,
  chatGroups: chatGroupsReducer,
  sendMessage: sendMessageReducer,
  invitations: invitationsReducer,
  organizationUnreadCount: organizationUnreadCountReducer,
  broadcast: broadcastReducer,
  systemMessage: systemMessageReducer,
  filePrompt: filePromptReducer,
  workspace: workspaceReducer,
  requesters: requestersReducer,
  request: requestReducer,
  error: errorReducer,
  openExternalLink: openExternalLinkReducer,
  loginState: loginStateReducer,
  quickLinks: quickLinksReducer,
  calendarSettings: calendarSettingsReducer,
  'edit-clinic': editClinicReducer,
  meetings: meetingsReducer,
  localSettings: localSettingReducer,
  actionModal: actionModalReducer,
  'deep-linking': deepLinkingReducer,
  tasks: tasksReducer,
  actionSheet: actionSheetReducer,
  phoneNumber: phoneNumberReducer,
  splashScreen: splashScreenReducer,
  homeTab: homeTabReducer,
  videoBanner: videoBannerReducer,
  fetchContacts: fetchContactsReducer,
})

export type RootState = ReturnType<typeof slices>
/**
 * Taken from the table, so a name to keep that isn't a slice fails type checking.
 */
export type SliceName = keyof RootState

/** Every slice back to its initial value, but for the named ones, which stay the very same objects. */
export const resetApp = (storesToKeep: SliceName[] = []) => ({
  type: RESET_APP,
  payload: {storesToKeep},
})

/**
 * Builds a new object and leaves the old state untouched. A name whose slice is missing gets
 * undefined, which the combined reducer treats like an absent key.
 */
const keepOnly = (state: Partial<RootState> | undefined, names: SliceName[] = []) =>
  Object.fromEntries(names.map(name => [name, state?.[name]])) as Partial<RootState>

export const rootReducer = (
  state: Partial<RootState> | undefined,
  action: {type: string; payload?: unknown},
): RootState => {
  // The cast is for the types alone: at run time the state may be undefined or lack slices, and
  // those start from their initial values.
  if (action.type !== RESET_APP) return slices(state as RootState, action)
  // A bare {type: 'RESET_APP'} has no payload. The fallback then leaves storesToKeep undefined,
  // keepOnly takes its empty default list, and every slice is reset.
  const {storesToKeep} = (action.payload ?? {}) as {storesToKeep?: SliceName[]}
  // With ['splashScreen'] to keep, the reducer gets {splashScreen: state.splashScreen}; the other
  // slices receive undefined and answer with their initial values.
  return slices(keepOnly(state, storesToKeep) as RootState, action)
}

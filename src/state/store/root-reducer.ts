/*
 * Builds the app's whole state from its slices and can empty it in one step. Ordinary actions pass
 * to the combined reducer, where each slice picks out those it handles. For RESET_APP, rootReducer
 * first drops the slices that weren't named, then lets the combined reducer make them anew. Slices
 * such as request take RootState from here with import type, which vanishes at run time and so
 * closes no import cycle.
 */
import {combineReducers} from 'redux'

import {actionModalReducer} from '@/state/action-modal'
import {actionSheetReducer} from '@/state/action-sheet'
import {alertsViewerReducer} from '@/state/alerts-viewer'
import {articleReducer} from '@/state/article'
import {articlesReducer} from '@/state/articles'
import {attachmentViewerReducer} from '@/state/attachment-viewer'
import {broadcastReducer} from '@/state/broadcast'
import {calendarSettingsReducer} from '@/state/calendar-settings'
import {carePlansReducer} from '@/state/care-plans'
import {chatGroupsReducer} from '@/state/chat-groups'
import {
  contactsReducer,
  currentContactReducer,
  fetchContactsReducer,
  importContactsReducer,
  newContractReducer,
} from '@/state/contacts'
import {deepLinkingReducer} from '@/state/deep-linking'
import {editClinicReducer} from '@/state/edit-clinic'
import {formBeneathReducer} from '@/state/form-beneath'
import {groupReducer} from '@/state/group'
import {homeTabReducer} from '@/state/home-tab'
import {individualReducer} from '@/state/individual'
import {invitationsReducer} from '@/state/invitations'
import {localSettingReducer} from '@/state/local-settings'
import {loginStateReducer} from '@/state/login-state'
import {meetingsReducer} from '@/state/meetings'
import {messagesReducer} from '@/state/messages'
import {openExternalLinkReducer} from '@/state/open-external-link'
import {orgMessagesReducer} from '@/state/org-messages'
import {organizationReducer} from '@/state/organization'
import {organizationUnreadCountReducer} from '@/state/organization-unread-count'
import {organizationsReducer} from '@/state/organizations'
import {phoneNumberReducer} from '@/state/phone-number'
import {quickLinksReducer} from '@/state/quick-links'
import {representativeReducer} from '@/state/representative'
import {representativesReducer} from '@/state/representatives'
import {requestReducer} from '@/state/request'
import {requestersReducer} from '@/state/requesters'
import {scheduledMessagesReducer} from '@/state/scheduled-messages'
import {splashScreenReducer} from '@/state/splash-screen'
import {systemMessageReducer} from '@/state/system-message'
import {tasksReducer} from '@/state/tasks'
import {videoBannerReducer} from '@/state/video-banner'
import {workspaceReducer} from '@/state/workspace'

export const RESET_APP = 'RESET_APP'

/**
 * Each key is both the property that selectors read, such as state.request, and the name that
 * resetApp accepts. A reducer left out of this table gets no actions from the store's root.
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
  formBeneath: formBeneathReducer,
  chatGroups: chatGroupsReducer,
  invitations: invitationsReducer,
  organizationUnreadCount: organizationUnreadCountReducer,
  broadcast: broadcastReducer,
  systemMessage: systemMessageReducer,
  workspace: workspaceReducer,
  requesters: requestersReducer,
  request: requestReducer,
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

/**
 * Derived from the table, so a slice added there is typed for the selectors at once.
 */
export type RootState = ReturnType<typeof slices>
export type SliceName = keyof RootState

/** Every slice back to its initial value, but for the named ones, which stay the very same objects. */
export const resetApp = (storesToKeep: SliceName[] = []) => ({
  type: RESET_APP,
  payload: {storesToKeep},
})

/**
 * Copies references, not contents, which is why a kept slice is the very same object afterwards.
 * If the state or a named slice is missing, the value is undefined and that slice falls back to
 * its initial value.
 */
const keepOnly = (state: Partial<RootState> | undefined, names: SliceName[] = []) =>
  Object.fromEntries(names.map(name => [name, state?.[name]])) as Partial<RootState>

export const rootReducer = (
  state: Partial<RootState> | undefined,
  action: {type: string; payload?: unknown},
): RootState => {
  // When no slice changes, combineReducers returns the state object it was given, so an unhandled
  // action leaves even the root identical.
  if (action.type !== RESET_APP) return slices(state as RootState, action)
  // Both the payload and its list may be missing, as in a bare {type: 'RESET_APP'}; nothing is
  // kept then.
  const {storesToKeep} = (action.payload ?? {}) as {storesToKeep?: SliceName[]}
  // With ['loginState', 'chatGroups'] to keep, the reducer sees just those two keys, and every
  // other slice starts over from undefined. The action is passed on as well, so a slice that
  // handled RESET_APP itself could change even though it was named.
  return slices(keepOnly(state, storesToKeep) as RootState, action)
}

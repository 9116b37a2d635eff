import type {Role} from '@/api-clients/authentication/UserApi'
import {switchOrg} from '@/backend/workspace/switch-organization'
import {assertNonNull} from '@/core/assert'
import {leaveAllFor, openCall} from '@/navigation/call-screens'
import {leadAway} from '@/navigation/lead-away'
import {navigationContainerRefNavigation as navigation, routeToTab} from '@/navigation/navigation'
import {
  INDIVIDUALS_HOME,
  INDIVIDUALS_MESSAGES,
  INDIVIDUALS_TAB_BAR,
  REPRESENTATIVES_COLLEAGUES,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import {isRunningCall} from '@/navigation/running-call'
import {closeOverlays} from '@/state/close-overlays'
import {selectRole} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, getDispatch} from '@/state/store/store-access'
import type {NotificationData} from './messages'

// The role of the moment: between a notification's arrival and its opening, somebody else may have signed in.
const getRole = () => selectRole(currentState())

/** Whether the notification is meant for the signed-in user, in the role of now. */
export const isNotificationApplicable = ({individualId, representativeId}: NotificationData) => {
  const addressees: Partial<Record<Role, string>> = {
    ORGANIZATION_INDIVIDUAL: individualId,
    ORGANIZATION_REPRESENTATIVE: representativeId,
  }
  const addressee = addressees[getRole() ?? 'ANONYMOUS_INVITED']
  return addressee !== undefined && addressee === sessionHolder.getUserId()
}

const openSubject = ({meetingId, groupType}: NotificationData) => {
  if (meetingId) {
    openCall({meetingId})
  } else if (sessionHolder.isIndividual()) {
    const params = {screen: INDIVIDUALS_MESSAGES} as const
    leaveAllFor(INDIVIDUALS_HOME, {screen: INDIVIDUALS_TAB_BAR, params})
  } else {
    const tab = groupType === 'ORG_IND' ? REPRESENTATIVES_PATIENTS : REPRESENTATIVES_COLLEAGUES
    leaveAllFor(...routeToTab(tab))
  }
}

const getHome = () => (sessionHolder.isIndividual() ? INDIVIDUALS_HOME : REPRESENTATIVES_HOME)
const isOnlyHomeOpen = () => {
  const routes = navigation.navigationContainerRef.getRootState()?.routes ?? []
  return routes.length === 1 && routes[0]?.name === getHome()
}

/** Opens the screen that a notification is about, in its workspace. */
export const navigateFromNotification = async (data: NotificationData) => {
  if (!isNotificationApplicable(data) || isRunningCall(data.meetingId)) return
  const dispatch = assertNonNull(getDispatch())
  closeOverlays(dispatch)
  const organization = sessionHolder.getOrganizationByUuid(data.organizationId ?? '')
  if (organization && organization.uuid !== sessionHolder.getOrganizationId()) {
    // What is open belongs to its workspace: a text that somebody goes on with would be saved in the other.
    leadAway(() => leaveAllFor(getHome()))
    // Whoever is asked whether to discard something finds the other workspace's news in the menu.
    if (!isOnlyHomeOpen()) return
    const {uuid, name} = organization
    await switchOrg({dispatch, navigation, roleType: getRole()})({uuid, name}, false)
    // Who has opened something meanwhile stays there: it may be a call.
    if (!isOnlyHomeOpen()) return
  }
  leadAway(() => openSubject(data))
}

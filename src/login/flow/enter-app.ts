import type {Role} from '@/api-clients/authentication/UserApi'
// Opens pressed notifications. Fetched with the first of them, it would be gone after an update of the app.
import '@/backend/push/navigate-from-notification'
import {trackDeepLinking, trackLoginRepresentative} from '@/backend/analytics/trackers'
import type {TrackingEventName} from '@/backend/analytics/tracking-event-names'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {getMyMeetings} from '@/backend/meetings/meetings'
import {messagingService} from '@/backend/push'
import {getLocalSetting, updateUserLocalSetting} from '@/backend/session/local-settings'
import {saveOrganization} from '@/backend/session/session'
import {setOnboardingState} from '@/backend/session/users'
import {
  initializeIndividualAppState,
  initializeRepresentativeAppState,
} from '@/backend/workspace/initialize-app-state'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'
import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import {navigationContainerRef, resetNavigationToHome, routeToTab} from '@/navigation/navigation'
import {
  INDIVIDUALS_MEETING_CONFIRMATION,
  REPRESENTATIVE_MEETINGS,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_HOME_TAB,
  REPRESENTATIVES_SET_WORKSPACE_NAME,
  REPRESENTATIVES_TAB_BAR,
} from '@/navigation/route-names'
import {isInCall} from '@/navigation/running-call'
import {selectDeepLink} from '@/state/deep-linking'
import {type LoginState, selectRoleIndependentUserUuid, selectUserInfo} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import type {LoginContext} from './context'
import {shouldStartForcedInvitePatientOnboarding} from './forced-invite'
import {isNewUser} from './should-onboarding-start'

/**
 * Keeps the workspace of the last time as long as the role still has it, else takes the role's first. Saved in any case: it
 * is this tab's own from now on, whatever is opened in another.
 */
export const selectInitialOrganization = async (
  role: Role,
  {session, organization}: LoginState,
) => {
  const token = session?.passCodeTokensByRole?.find(entry => entry.role === role)
  const organizations = token?.organizations ?? []
  const last = organizations.find(({uuid}) => uuid && uuid === organization?.uuid)
  const chosen = last ?? organizations[0]
  if (!chosen) throw new Error('no organizations')
  await saveOrganization(chosen)
}

/** Opens the home, then the notification that started the app, and from now on those that are tapped. */
export const goHome = (role: Role, navigation: LoginContext['navigation']) => {
  try {
    resetNavigationToHome(navigation, role)
  } catch (error) {
    logger.warn(`Could not open the home: ${error}`)
  }
  messagingService.handlePendingInteraction()
  messagingService.enableInteractionHandling()
}

const trackEntry = (event: TrackingEventName) => {
  trackDeepLinking(selectDeepLink(currentState())).catch(ignoreError)
  const userId = sessionHolder.getUserId()
  if (userId) trackLoginRepresentative(event, userId).catch(ignoreError)
}

const getSignedInUser = () => {
  const userUuid = selectRoleIndependentUserUuid(currentState())
  if (!userUuid) throw new Error('No user id while navigating to selected role')
  return userUuid
}

const enterAsIndividual = async (
  {navigation, dispatch}: LoginContext,
  event: TrackingEventName,
) => {
  await initializeIndividualAppState(dispatch)
  trackEntry(event)
  getSignedInUser()
  // Whoever has opened a call meanwhile is asked at the next start.
  if (!isInCall() && shouldStartForcedInvitePatientOnboarding(currentState())) {
    navigation.navigate(INDIVIDUALS_MEETING_CONFIRMATION)
  } else goHome('ORGANIZATION_INDIVIDUAL', navigation)
}

/** Whoever has gone on from there stays where they are. The home's inner screens may still be on their way. */
const isAtHome = () =>
  [REPRESENTATIVES_HOME, REPRESENTATIVES_TAB_BAR, REPRESENTATIVES_HOME_TAB].some(
    name => name === navigationContainerRef.getCurrentRoute()?.name,
  )

/** On their first login, new professionals who have appointments see these first. */
const showMeetingsOnce = async (userUuid: string, {navigation}: LoginContext) => {
  const wereShown = await getLocalSetting(userUuid, 'meetings-shown-on-first-login')
  const user = selectUserInfo(currentState())
  if (wereShown || !user) return
  updateUserLocalSetting('meetings-shown-on-first-login', true)
  if (!isNewUser(user)) return
  const organizationUuid = assertNonNull(selectOrganization(currentState()).id)
  const meetings = await withOrganizationInvariant(
    getMyMeetings({tokenSubject: userUuid, organizationUuid}),
  )
  if (meetings.length > 0 && isAtHome()) navigation.navigate(...routeToTab(REPRESENTATIVE_MEETINGS))
}

const enterAsRepresentative = async (context: LoginContext, event: TrackingEventName) => {
  const {navigation, dispatch} = context
  await initializeRepresentativeAppState(dispatch)
  trackEntry(event)
  const userUuid = getSignedInUser()
  const {name} = selectOrganization(currentState())
  if (!isInCall() && (!name || name === DEFAULT_WORKSPACE_NAME)) {
    navigation.navigate(REPRESENTATIVES_SET_WORKSPACE_NAME)
    return
  }
  goHome('ORGANIZATION_REPRESENTATIVE', navigation)
  setOnboardingState({uuid: userUuid, onboardingState: 'entered_app'}).catch(ignoreError)
  // The home is open already: a failure here must not end the login.
  await showMeetingsOnce(userUuid, context).catch(ignoreError)
}

/** Loads what the role's first screen needs, and shows it. */
export const navigateToSelectedRole = async (
  role: Role,
  context: LoginContext,
  loginEvent?: TrackingEventName,
) => {
  await selectInitialOrganization(role, context.loginState)
  await messagingService.init()
  if (role === 'ORGANIZATION_INDIVIDUAL') {
    await enterAsIndividual(context, loginEvent ?? 'LOGIN_INDIVIDUAL_MOBILE_SUCCESS')
  }
  if (role === 'ORGANIZATION_REPRESENTATIVE') {
    await enterAsRepresentative(context, loginEvent ?? 'LOGIN_REPRESENTATIVE_MOBILE_SUCCESS')
  }
}

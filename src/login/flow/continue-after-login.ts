/*
 * Decides where somebody goes once the credentials are accepted. The checks run in a fixed order
 * and the first that applies wins: onboarding, name, e-mail, workspace code, a role saved earlier,
 * a choice of roles, the booking app, and last the first role available. The decision rests on the
 * loginState passed in, and each screen that it stops at is expected to lead to another call with
 * newer state.
 */
import type {Role} from '@/api-clients/authentication/UserApi'
import type {TrackingEventName} from '@/backend/analytics/tracking-event-names'
import {logout} from '@/backend/session/logout'
import {saveRoleType} from '@/backend/session/session'
import {isWeb} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {isFeatureEnabled} from '@/core/settings/country-features'
import {
  LOGIN_ENTER_WORKSPACE_CODE,
  LOGIN_SELECT_ROLE,
  LOGIN_SET_EMAIL,
  LOGIN_SET_NAME,
} from '@/navigation/route-names'
import type {ScreenName} from '@/navigation/types'
import {type LoginState, selectPasscodeTokenObject} from '@/state/login-state'
import {redirectToBookingIfNecessary} from './booking'
import type {LoginContext} from './context'
import {shouldRepresentativeOnboardingStart} from './should-onboarding-start'

const individual = 'ORGANIZATION_INDIVIDUAL'
const representative = 'ORGANIZATION_REPRESENTATIVE'

/**
 * No session and a session without tokens both give an empty list.
 */
const rolesOf = ({session}: LoginState) =>
  (session?.passCodeTokensByRole ?? []).map(({role}) => role)

/**
 * Holds for somebody with an individual profile and no representative one, in a country with the
 * feature. With both profiles, name and e-mail are still asked for.
 */
const skipIndividualEmailName = ({userInfo}: LoginState) =>
  Boolean(userInfo?.individualUuid && !userInfo.organizationRepresentativeUuid) &&
  isFeatureEnabled('individualsSkipSettingNameEmail', userInfo?.countryCode)

/**
 * Any second role beside ANONYMOUS_INVITED makes the code unnecessary.
 */
const isEnteringWorkspaceCodeNeeded = (loginState: LoginState) => {
  const roles = rolesOf(loginState)
  return roles.length === 1 && roles[0] === 'ANONYMOUS_INVITED'
}

/**
 * The individual role together with the booking role counts as multiple in the browser, but not on
 * a phone, where the booking role has no part in the choice.
 */
const hasMultipleRoles = (loginState: LoginState) => {
  const roles = rolesOf(loginState)
  const isProfessional =
    roles.includes(representative) ||
    (isWeb && roles.includes('ORGANIZATION_REPRESENTATIVE_BOOKING'))
  return roles.includes(individual) && isProfessional
}

const chooseFirstRole = async ({loginState, dispatch, navigation}: LoginContext) => {
  // The booking role isn't in this list, so somebody who has that one alone gets the error below.
  const token = selectPasscodeTokenObject(loginState, [individual, representative])
  if (!token) throw new Error('There is no role to select.')
  try {
    await saveRoleType(token.role)
  } catch (error) {
    logger.warn(`Could not select any role, error: ${error} `)
    // Without a saved role the session is of no use, so it is ended before the error goes on to
    // the caller.
    logout({dispatch, navigation})
    throw error
  }
  return token.role
}

const restoredEvent = (role: Role) =>
  role === representative
    ? 'SESSION_RESTORED_REPRESENTATIVE_MOBILE_SUCCESS'
    : 'SESSION_RESTORED_INDIVIDUAL_MOBILE_SUCCESS'

// Everything that a signed-in person needs comes with these two, when somebody signs in.
const enterApp = async (role: Role, context: LoginContext, event?: TrackingEventName) =>
  (await import('./enter-app')).navigateToSelectedRole(role, context, event)
const startOnboarding = async (context: LoginContext) =>
  (await import('./representative-onboarding')).startRepresentativeOnboarding(context)

/**
 * The step after the credentials: asks for what is still missing, else enters the app.
 * Answers whether it has entered.
 */
export const continueAfterLogin = async (context: LoginContext): Promise<boolean> => {
  const {loginState, navigation} = context
  const {userInfo, roleType, session} = loginState
  // Returns false so that a caller can tell a stop from having entered the app.
  const stopAt = (route: ScreenName) => {
    navigation.navigate(route)
    return false
  }

  if (shouldRepresentativeOnboardingStart(loginState)) {
    await startOnboarding(context)
    return false
  }
  if (!skipIndividualEmailName(loginState)) {
    // Name comes before e-mail: with both missing, the first call stops at the name and a later
    // one at the e-mail.
    if (!userInfo?.firstName) return stopAt(LOGIN_SET_NAME)
    if (!userInfo.email) return stopAt(LOGIN_SET_EMAIL)
  }
  if (isEnteringWorkspaceCodeNeeded(loginState)) return stopAt(LOGIN_ENTER_WORKSPACE_CODE)

  // A role that the person no longer has counts as none.
  if (roleType && rolesOf(loginState).includes(roleType)) {
    await enterApp(roleType, context, restoredEvent(roleType))
    return true
  }
  // rolesOf hides missing tokens as an empty list, so they have to be told apart here, before a
  // role is chosen.
  if (!session?.passCodeTokensByRole) {
    logger.warn('Could not advance - no passcode tokens found.')
    return false
  }
  // Must come before the booking check, or an individual who also takes bookings would be sent
  // away without being asked.
  if (hasMultipleRoles(loginState)) return stopAt(LOGIN_SELECT_ROLE)
  if (redirectToBookingIfNecessary(loginState)) return false

  // No event is passed here, because the role is newly chosen and not restored.
  await enterApp(await chooseFirstRole(context), context)
  return true
}

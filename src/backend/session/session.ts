import type {UnknownAction} from 'redux'

import type {OtpAuthToken} from '@/api-clients/authentication/OtpApi'
import type {OrganizationMinimalDto, Role, Session} from '@/api-clients/authentication/UserApi'
import type {UserDto} from '@/api-clients/organizations/UserApi'
import {ViolatedInvariantError} from '@/backend/guards/invariants'
import {logger} from '@/core/logger'
import {
  clearSession as clearSessionInStore,
  updateOrganization,
  updateOtpAuthTokenInformation,
  updatePhoneNumber,
  updatePhoneNumberSnippet,
  updateRole,
  updateRoleAndOrganization,
  updateSession,
  updateUserInfo,
} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import {getDispatch} from '@/state/store/store-access'
import {
  getOwnLoginId,
  inTurn,
  noteLoginTouch,
  openLogin,
  type PersistedLoginState,
  removeStoredSession,
  updateLogin,
} from './stored-logins'

const currentLogin = () => `${getOwnLoginId()}:${sessionHolder.getRoleIndependentUserId()}`

/**
 * Writes to the device first, then to the store, in turn with all other changes of the login. It does neither, and
 * fails, when the login of the call is over by then: after a logout, a PIN lock or another person's login.
 */
const change = (writeToDevice: () => Promise<void>, ...actions: UnknownAction[]) => {
  const login = currentLogin()
  const check = () => {
    if (currentLogin() !== login) throw new ViolatedInvariantError('The login has changed.')
  }
  return inTurn(async () => {
    check()
    try {
      await writeToDevice()
    } catch (error) {
      logger.warn(`Could not save persist login state data: ${error}`)
    }
    check()
    for (const action of actions) getDispatch()?.(action)
  })
}

const save = (members: PersistedLoginState, ...actions: UnknownAction[]) =>
  change(() => updateLogin(members), ...actions)

export const getPhoneNumberSnippet = (phoneNumberOrEmail: string) =>
  phoneNumberOrEmail.length > 5 ? `...${phoneNumberOrEmail.slice(-5)}` : phoneNumberOrEmail

/** Begins the login of an address, also on a device that can't store anything. */
export const savePhoneNumber = (phoneNumberOrEmail: string) =>
  inTurn(async () => {
    const phoneNumberSnippet = getPhoneNumberSnippet(phoneNumberOrEmail)
    try {
      await openLogin(phoneNumberOrEmail, {phoneNumberSnippet})
    } catch (error) {
      logger.warn(`Could not save the session state in storage, error: ${error}`)
    }
    getDispatch()?.(updatePhoneNumber(phoneNumberOrEmail))
    getDispatch()?.(updatePhoneNumberSnippet(phoneNumberSnippet))
  })

export const saveOtp = async (otpToken: OtpAuthToken) => {
  await save({otpToken}, updateOtpAuthTokenInformation(otpToken))
  await noteLoginTouch()
  return otpToken
}

export const saveRoleType = async (roleType: Role) => {
  await save({roleType}, updateRole(roleType))
  return roleType
}

export const saveSession = async (session: Session) => {
  // The tokens of an open session are renewed also when nobody is there.
  const isRenewal = sessionHolder.hasSession()
  await save({session}, updateSession(session))
  if (!isRenewal) await noteLoginTouch()
  return session
}

export const clearSession = () => change(removeStoredSession, clearSessionInStore())

export const saveOrganization = async (organization: OrganizationMinimalDto) => {
  await save({organization}, updateOrganization(organization))
  return organization
}

/** Empties the store at the same moment: there is none in which one workspace shows the patients of another. */
export const replaceOrganization = (organization: OrganizationMinimalDto) =>
  save(
    {organization},
    resetApp(['loginState', 'splashScreen', 'chatGroups', 'organizations']),
    updateOrganization(organization),
  )

export const saveRoleAndOrganization = async (
  roleType: Role,
  organization: OrganizationMinimalDto,
) => {
  const chosen = {roleType, organization}
  await save(chosen, updateRoleAndOrganization(chosen))
  return chosen
}

export const saveUserInfo = async (userInfo: UserDto) => {
  await save({userInfo}, updateUserInfo(userInfo))
  return userInfo
}

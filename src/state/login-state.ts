import {createSelector} from 'reselect'

import type {OtpAuthToken, OtpDeliveryInformation} from '@/api-clients/authentication/OtpApi'
import type {OrganizationMinimalDto, Role, Session} from '@/api-clients/authentication/UserApi'
import type {UserDto} from '@/api-clients/organizations/UserApi'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

// After a restart some of these hold only what the device had stored: the session lacks its tokens by role,
// the workspace its name, the user all but the names.
export interface LoginState {
  otpDeliveryInformation?: OtpDeliveryInformation
  otpAuthToken?: OtpAuthToken
  /** The phone number or e-mail address that was typed to log in. */
  phoneNumber?: string
  phoneNumberSnippet?: string
  roleType?: Role
  organization?: OrganizationMinimalDto
  /** The new PIN, from its first entry until it is created. */
  passcode?: string
  session?: Partial<Session>
  userInfo?: Partial<UserDto>
}

export const UPDATE_SESSION = 'UPDATE_SESSION'

const set =
  <Field extends keyof LoginState>(field: Field) =>
  (state: LoginState, value: LoginState[Field]): LoginState => ({...state, [field]: value})

const initial: LoginState = {}

export const loginStateReducer = createReducer(initial, {
  UPDATE_OTP_DELIVERY: set('otpDeliveryInformation'),
  UPDATE_OTP_AUTH_TOKEN: set('otpAuthToken'),
  UPDATE_PHONE_NUMBER: set('phoneNumber'),
  UPDATE_PHONE_NUMBER_SNIPPET: set('phoneNumberSnippet'),
  UPDATE_ROLE: set('roleType'),
  UPDATE_ORGANIZATION: set('organization'),
  UPDATE_ROLE_AND_ORGANIZATION: (
    state,
    {roleType, organization}: Pick<LoginState, 'roleType' | 'organization'>,
  ) => ({...state, roleType, organization}),
  UPDATE_PASSCODE: set('passcode'),
  [UPDATE_SESSION]: set('session'),
  CLEAR_SESSION: state => ({...state, session: undefined}),
  UPDATE_USER_INFO: set('userInfo'),
})

export const updateOtpDeliveryInformation = (information?: OtpDeliveryInformation) => ({
  type: 'UPDATE_OTP_DELIVERY',
  payload: information,
})
export const updateOtpAuthTokenInformation = (otpAuthToken?: OtpAuthToken) => ({
  type: 'UPDATE_OTP_AUTH_TOKEN',
  payload: otpAuthToken,
})
export const updatePhoneNumber = (phoneNumber?: string) => ({
  type: 'UPDATE_PHONE_NUMBER',
  payload: phoneNumber,
})
export const updatePhoneNumberSnippet = (snippet?: string) => ({
  type: 'UPDATE_PHONE_NUMBER_SNIPPET',
  payload: snippet,
})
export const updateRole = (roleType?: Role) => ({type: 'UPDATE_ROLE', payload: roleType})
export const updateOrganization = (organization?: OrganizationMinimalDto) => ({
  type: 'UPDATE_ORGANIZATION',
  payload: organization,
})
export const updateRoleAndOrganization = (
  chosen: Pick<LoginState, 'roleType' | 'organization'>,
) => ({type: 'UPDATE_ROLE_AND_ORGANIZATION', payload: chosen})
export const updatePasscode = (passcode?: string) => ({type: 'UPDATE_PASSCODE', payload: passcode})
export const updateSession = (session: Partial<Session>) => ({
  type: UPDATE_SESSION,
  payload: session,
})
/** Forgets the session in the store only: the login stored on the device stays. */
export const clearSession = () => ({type: 'CLEAR_SESSION'})
export const updateUserInfo = (userInfo?: Partial<UserDto>) => ({
  type: 'UPDATE_USER_INFO',
  payload: userInfo,
})

export const selectLoginState = (state: RootState) => state.loginState
export const selectOtpAuthTokenObject = (state: RootState) => state.loginState.otpAuthToken
export const selectOtpAuthToken = (state: RootState) =>
  selectOtpAuthTokenObject(state)?.otpToken?.token
export const selectPhoneNumber = ({loginState}: RootState) =>
  loginState.userInfo?.phoneNumber || loginState.phoneNumber
export const selectPhoneNumberSnippet = (state: RootState) => state.loginState.phoneNumberSnippet
export const selectPasscode = (state: RootState) => state.loginState.passcode
export const selectRole = (state: RootState) => state.loginState.roleType
export const selectUserInfo = (state: RootState) => state.loginState.userInfo

/** The workspace as the login knows it; the full record lies in the slice "organization". */
export const selectOrganization = (state: RootState) => state.loginState.organization
export const selectOrganizationUuid = (state: RootState) => selectOrganization(state)?.uuid

export const selectSession = (state: RootState) => state.loginState.session
export const selectRoleIndependentUserUuid = (state: RootState) => selectSession(state)?.userUuid
export const selectRefreshToken = (state: RootState) =>
  selectSession(state)?.passCodeRefreshToken?.token
export const selectRefreshTokenExpiration = (state: RootState) =>
  selectSession(state)?.passCodeRefreshToken?.expiration

/** The token of the chosen role; before a role is chosen, the first one, or the first with an allowed role. */
export const selectPasscodeTokenObject = (
  {session, roleType}: LoginState,
  allowedRoles?: Role[],
) => {
  const tokens = session?.passCodeTokensByRole ?? []
  return (
    tokens.find(({role}) => role === roleType) ??
    (allowedRoles ? tokens.find(({role}) => allowedRoles.includes(role)) : tokens[0])
  )
}
const selectCurrentToken = (state: RootState) => selectPasscodeTokenObject(state.loginState)

export const selectPasscodeToken = (state: RootState) =>
  selectCurrentToken(state)?.passCodeToken?.token
export const selectPasscodeTokenExpiration = (state: RootState) =>
  selectCurrentToken(state)?.passCodeToken?.expiration
export const selectUserUuid = (state: RootState) => selectCurrentToken(state)?.userUuidForRole
export const selectOrganizations = (state: RootState) => selectCurrentToken(state)?.organizations
export const selectOrganizationsUuids = createSelector(selectOrganizations, (organizations = []) =>
  organizations.flatMap(({uuid}) => uuid || []),
)

/** Whether a PIN keeps others out of a login that stays on the device. */
export const hasPin = ({newUser, passCodeResetInProgress, passCodeOptional}: OtpAuthToken) =>
  !newUser && !passCodeResetInProgress && !passCodeOptional

/** Whether a professional is known here, but has to type the PIN before anything opens. */
export const selectIsPinDue = ({loginState: {otpAuthToken, session, roleType}}: RootState) =>
  Boolean(otpAuthToken && hasPin(otpAuthToken)) &&
  !session &&
  roleType === 'ORGANIZATION_REPRESENTATIVE'

export const selectLoginStateComplete = ({loginState}: RootState) =>
  Boolean(loginState.session?.userUuid && loginState.organization && loginState.roleType)

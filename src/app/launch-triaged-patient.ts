/*
 * Signs in a patient whose login was prepared elsewhere and arrives in a cookie. readTriage
 * decodes the cookie; launchTriagedPatient clears the state, stores number, tokens, session, role
 * and organization as a normal login would leave them, and then lets the usual restore take over.
 * The order matters, as restore works on what was saved before it.
 */
import {type Session, SessionFromJSON} from '@/api-clients/authentication/UserApi'
import {
  saveOtp,
  savePhoneNumber,
  saveRoleAndOrganization,
  saveSession,
} from '@/backend/session/session'
import {fetchUserInfo} from '@/backend/session/users'
import {assertNonNull} from '@/core/assert'
import {putIndividualSessionExistanceCookie} from '@/core/device/individual-session-cookie'
import {restore} from '@/login/flow/restore'
import {restoreLoginState} from '@/login/flow/restore-login-state'
import type {Navigation} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {hideSplashScreen} from '@/state/splash-screen'
import {resetApp} from '@/state/store/root-reducer'
import {currentState, type Dispatch} from '@/state/store/store-access'

interface Triage {
  phoneNumber: string
  otpToken: string
  session: Session
}

/** The cookie holds the phone number and a JSON text, joined by ";;", in Base64. */
export const readTriage = (cookie: string): Triage => {
  // atob yields one character per byte, so the bytes are gathered first and then read as UTF-8;
  // otherwise letters beyond ASCII would come out garbled.
  const bytes = Uint8Array.from(atob(decodeURIComponent(cookie)), char => char.charCodeAt(0))
  const [phoneNumber = '', patient = ''] = new TextDecoder().decode(bytes).split(';;')
  // The passcodeToken is itself a JSON text within the JSON, hence the second parse below. Without
  // the ";;" the patient part is empty, and JSON.parse throws.
  const {otpToken, passcodeToken} = JSON.parse(patient).patientToken
  return {phoneNumber, otpToken, session: SessionFromJSON(JSON.parse(passcodeToken))}
}

const inTwoDays = () => {
  const date = new Date()
  // setDate carries over into the next month: 30 January plus 2 is day 32, which becomes 1
  // February.
  date.setDate(date.getDate() + 2)
  return date
}

const role = 'ORGANIZATION_INDIVIDUAL'

export const launchTriagedPatient = async (
  {phoneNumber, otpToken, session}: Triage,
  {dispatch, navigation}: {dispatch: Dispatch; navigation: Navigation},
) => {
  // Nothing of whoever used this browser before may stay.
  dispatch(resetApp(['splashScreen']))
  await savePhoneNumber(phoneNumber)
  await saveOtp({
    newUser: true,
    passCodeOptional: true,
    passCodeResetInProgress: false,
    otpToken: {token: otpToken, expiration: inTwoDays()},
  })
  await saveSession(session)
  await fetchUserInfo(session.userUuid)
  putIndividualSessionExistanceCookie()

  const tokens = session.passCodeTokensByRole
  // If no token carries the role, the first one supplies the organization; the role that gets
  // saved is the constant all the same.
  const patient = tokens.find(token => token.role === role) ?? tokens[0]
  await saveRoleAndOrganization(role, assertNonNull(patient?.organizations?.[0]))

  await restoreLoginState()
  // The login state is read here, after restoreLoginState has finished, and not taken from before.
  // The splash screen, which the reset has spared, goes last.
  await restore({dispatch, navigation, loginState: selectLoginState(currentState())})
  dispatch(hideSplashScreen())
}

import type {Session} from '@/api-clients/authentication/UserApi'
import {errorCodeOf} from '@/api-clients/refusal'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {refreshPasscode} from '@/backend/session/authentication'
import {initSessionWithPasscode} from '@/backend/session/init-session-with-passcode'
import {lockLogin, logout, passcodeLogout} from '@/backend/session/logout'
import {saveSession} from '@/backend/session/session'
import {isLoginLeft, noteLoginTouch} from '@/backend/session/stored-logins'
import {fetchUserInfo} from '@/backend/session/users'
import {assertNonNull} from '@/core/assert'
import {within} from '@/core/async/within'
import {logger} from '@/core/logger'
import {LOGIN, LOGIN_CREATE_PASSCODE, LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import type {ScreenName} from '@/navigation/types'
import {hasPin, selectLoginState, selectOtpAuthTokenObject} from '@/state/login-state'
import {currentState} from '@/state/store/store-access'
import type {LoginContext} from './context'
import {continueAfterLogin} from './continue-after-login'

const endings = [
  'USER_NOT_PART_OF_ANY_ORGANIZATION',
  'INVALID_OTP_TOKEN',
  'INVALID_PASSCODE_REFRESH_TOKEN',
]

/** Whether the login that was to be resumed is over. Any other failure may be gone at the next try. */
export const hasLoginEnded = (error: unknown) =>
  isViolatedInvariantError(error) || endings.includes(errorCodeOf(error) ?? '')

const patience = 8_000
let lastSilence = 0

/** The start of the app waits for it. */
const refreshInTime = async (token: string) => {
  const started = Date.now()
  // The start screen tries again when a link's screen could not be opened: not for a second silence.
  if (started - lastSilence < patience) throw new Error('The server does not answer.')
  try {
    return await within(patience, refreshPasscode(token))
  } catch (error) {
    if (Date.now() - started >= patience) lastSilence = Date.now()
    throw error
  }
}

const refresh = async ({passCodeRefreshToken}: Partial<Session>) => {
  const refreshed = await refreshInTime(assertNonNull(passCodeRefreshToken).token)
  if (!refreshed.userUuid) throw new Error('User ID could not be retrieved from the session.')
  await saveSession(refreshed)
  await fetchUserInfo(refreshed.userUuid)
}

/** Resumes the login that the store holds. Answers whether the app was entered in a role. */
export const restore = async (context: LoginContext): Promise<boolean> => {
  const {dispatch, navigation, loginState} = context
  const otpAuthToken = loginState.otpAuthToken ?? selectOtpAuthTokenObject(currentState())
  const {session, roleType} = loginState
  logger.info('Trying to restore session.')

  const stopAt = (route: ScreenName) => {
    navigation.navigate(route)
    return false
  }
  if (!otpAuthToken) return stopAt(LOGIN)
  const {passCodeOptional} = otpAuthToken
  if (!session && hasPin(otpAuthToken)) return stopAt(LOGIN_ENTER_PASSCODE)
  // A page that was closed for hours must not open patients' data to whoever comes by. A patient's own is as safe as their
  // clinic wants it: without a PIN, they would need a new code each day.
  const isOwnPage = passCodeOptional && roleType === 'ORGANIZATION_INDIVIDUAL'
  if (!isOwnPage && (await isLoginLeft())) {
    await lockLogin({dispatch, navigation})
    return false
  }
  await noteLoginTouch()
  if (!passCodeOptional && !hasPin(otpAuthToken)) return stopAt(LOGIN_CREATE_PASSCODE)

  try {
    if (session) await refresh(session)
    else await initSessionWithPasscode(undefined, dispatch, navigation)
  } catch (error) {
    // Meanwhile this login has ended, and whoever ended it has moved on.
    if (isViolatedInvariantError(error)) throw error
    switch (errorCodeOf(error)) {
      case 'USER_NOT_PART_OF_ANY_ORGANIZATION':
      case 'INVALID_OTP_TOKEN':
        logout({dispatch, navigation, hardLogout: true})
        break
      case 'INVALID_PASSCODE_REFRESH_TOKEN':
        // Where no PIN is asked, a new session takes the place of the old one.
        if (session && passCodeOptional) {
          return restore({...context, loginState: {...loginState, session: undefined}})
        }
        await passcodeLogout({navigation})
        break
      default:
        navigation.navigate(LOGIN)
    }
    throw error
  }
  return continueAfterLogin({...context, loginState: selectLoginState(currentState())})
}

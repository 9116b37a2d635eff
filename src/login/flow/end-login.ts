import {errorCodeOf} from '@/api-clients/refusal'
import {logout, type WayOut} from '@/backend/session/logout'
import {timeout} from '@/core/async/timeout'
import {
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
  SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR,
  SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR,
} from '@/core/settings/start-message-keys'
import type {NavigateOnly} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import type {LoginNavigate} from './login-steps'

interface Step extends WayOut {
  loginNavigate: LoginNavigate
}

/** Tells on the next screen what went wrong. */
const showNext = async (
  dispatch: Dispatch,
  messageKey = SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
) => {
  // Screens take the messages of their banners along when they have slid away.
  await timeout(600)
  dispatch(showSystemMessage(messageKey))
}

/** Logs out, and tells why on the start screen. */
export const logoutWithMessage = async (
  {dispatch, navigation}: WayOut,
  messageKey?: string,
  hardLogout = false,
) => {
  await logout({dispatch, navigation, hardLogout})
  await showNext(dispatch, messageKey)
}

/** Given to what moves on only when it logs out, as when a profile can't be loaded: the start screen then says so. */
export const leavingWithMessage = ({dispatch, navigation}: WayOut): NavigateOnly => ({
  navigate(route) {
    navigation.navigate(route)
    showNext(dispatch)
  },
})

/** Lets the person type the address again. */
export const startOver = ({dispatch, loginNavigate}: Omit<Step, 'navigation'>) => {
  loginNavigate.goToStart()
  showNext(dispatch)
}

/** The same when the login is over: the device forgets it. */
export const endLogin = (step: Omit<Step, 'navigation'>) => {
  const navigation = {navigate: () => startOver(step)}
  return logout({dispatch: step.dispatch, navigation, hardLogout: true, resetStore: false})
}

const messages: Record<string, string> = {
  USER_NOT_PART_OF_ANY_ORGANIZATION: SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ORGANIZATION_ERROR,
  USER_NOT_PART_OF_ANY_ACTIVE_ORGANIZATION:
    SYSTEM_MESSAGE_LOGIN_PASSCODE_NO_ACTIVE_ORGANIZATION_ERROR,
}

/** Leaves the step when the server's reason ends the whole login. Answers whether it does. */
export const endLoginIfOver = (error: unknown, step: Step) => {
  const errorCode = errorCodeOf(error)
  const messageKey = errorCode && messages[errorCode]
  if (messageKey) {
    logoutWithMessage(step, messageKey)
    return true
  }
  if (errorCode !== 'INVALID_OTP_TOKEN') return false
  endLogin(step)
  return true
}

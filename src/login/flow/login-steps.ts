import {logout} from '@/backend/session/logout'
import * as routes from '@/navigation/route-names'
import type {ScreenName} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import type {LoginContext} from './context'
import {continueAfterLogin} from './continue-after-login'
import {restore} from './restore'

const nextAfterCode = ({loginState}: LoginContext) => {
  const {passCodeResetInProgress, passCodeOptional, newUser} = loginState.otpAuthToken ?? {}
  if (passCodeResetInProgress) return routes.LOGIN_CREATE_PASSCODE
  if (passCodeOptional) return null
  return newUser ? routes.LOGIN_CREATE_PASSCODE : routes.LOGIN_ENTER_PASSCODE
}

/** The screen after each login step; null when the credentials are complete. */
const nextRoute: Record<string, (context: LoginContext) => ScreenName | null> = {
  [routes.LOGIN]: ({loginState: {phoneNumber, otpDeliveryInformation}}) => {
    if (sessionHolder.hasSession()) return null
    return phoneNumber && otpDeliveryInformation
      ? routes.LOGIN_ENTER_ONE_TIME_PASSWORD
      : routes.LOGIN_ENTER_PHONE_NUMBER
  },
  [routes.LOGIN_ENTER_PHONE_NUMBER]: () =>
    sessionHolder.hasSession() ? null : routes.LOGIN_ENTER_ONE_TIME_PASSWORD,
  [routes.LOGIN_ENTER_ONE_TIME_PASSWORD]: nextAfterCode,
  [routes.LOGIN_CREATE_PASSCODE]: () => routes.LOGIN_REPEAT_PASSCODE,
  [routes.LOGIN_REPEAT_PASSCODE]: () => null,
  [routes.LOGIN_ENTER_PASSCODE]: () => null,
  [routes.LOGIN_SET_NAME]: () => null,
  [routes.LOGIN_SET_EMAIL]: () => null,
  [routes.LOGIN_SELECT_ROLE]: () => null,
  [routes.LOGIN_ENTER_WORKSPACE_CODE]: () => null,
}

/** Where "back" leads; from every other step it leaves the login. */
const previousRoute: Record<string, ScreenName> = {
  [routes.LOGIN_ENTER_ONE_TIME_PASSWORD]: routes.LOGIN_ENTER_PHONE_NUMBER,
  [routes.LOGIN_REPEAT_PASSCODE]: routes.LOGIN_CREATE_PASSCODE,
}

/** The ways on and back from one of the login's screens. */
export const createLoginNavigate = (
  route: string,
  {dispatch, navigation}: Omit<LoginContext, 'loginState'>,
) => {
  // Read anew for every step: the one before has changed it.
  const context = (): LoginContext => ({
    dispatch,
    navigation,
    loginState: selectLoginState(currentState()),
  })
  return {
    async advance() {
      const next = nextRoute[route]?.(context())
      if (next) navigation.navigate(next)
      else if (next === null) await continueAfterLogin(context())
      else logout({dispatch, navigation})
    },
    goBack() {
      const previous = previousRoute[route]
      if (previous) navigation.navigate(previous)
      else logout({dispatch, navigation})
    },
    goToStart: () => navigation.navigate(routes.LOGIN_ENTER_PHONE_NUMBER),
    restore: () => restore(context()),
  }
}
export type LoginNavigate = ReturnType<typeof createLoginNavigate>

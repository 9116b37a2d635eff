import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useMemo} from 'react'
import {BackHandler} from 'react-native'
import {useDispatch} from 'react-redux'

import {logout} from '@/backend/session/logout'
import {timeout} from '@/core/async/timeout'
import {isWeb} from '@/core/device/platform'
import * as routes from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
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
const nextRoute: Record<string, (context: LoginContext) => string | null> = {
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
const previousRoute: Record<string, string> = {
  [routes.LOGIN_ENTER_ONE_TIME_PASSWORD]: routes.LOGIN_ENTER_PHONE_NUMBER,
  [routes.LOGIN_REPEAT_PASSCODE]: routes.LOGIN_CREATE_PASSCODE,
}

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

/** The phone's back button, while the screen is in front. */
export const useHardwareBackHandler = (handler: () => void) =>
  useFocusEffect(
    useCallback(() => {
      if (isWeb) return
      const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
        handler()
        return true
      })
      return () => subscription.remove()
    }, [handler]),
  )

/**
 * The navigator can't follow another move before it has put the address back. After a reload it doesn't know how, and
 * there is nothing to wait for.
 */
const untilAddressIsBack = async () => {
  const isBack = new Promise(resolve => window.addEventListener('popstate', resolve, {once: true}))
  await Promise.race([isBack, timeout(300)])
  await timeout()
}

/** The browser's back button. Left to itself, it would open the page before, which may be a code already used. */
const useBrowserBackHandler = (route: string, navigation: Navigation, handler: () => void) =>
  useEffect(() => {
    // From the start screen it leaves the page.
    if (!isWeb || route === routes.LOGIN) return
    return navigation.addListener('beforeRemove', event => {
      const {type, source} = event.data.action
      // What a screen does itself names that screen as its source.
      if (source || (type !== 'GO_BACK' && type !== 'RESET')) return
      event.preventDefault()
      untilAddressIsBack().then(handler)
    })
  }, [route, navigation, handler])

/**
 * Moves through the login from one of its screens. The screen's header, the phone's back button and the browser's all
 * run `goBack`. A step that is also opened from elsewhere gives its own way back as `leave`.
 */
export const useLoginNavigate = (
  route: string,
  navigation: Navigation,
  leave?: () => void,
): LoginNavigate => {
  const dispatch = useDispatch<Dispatch>()
  const loginNavigate = useMemo(() => {
    const steps = createLoginNavigate(route, {dispatch, navigation})
    return {
      ...steps,
      goBack: leave ?? steps.goBack,
      async advance() {
        // Whoever has gone back while the server took its time stays there.
        if (navigation.isFocused()) await steps.advance()
      },
    }
  }, [route, dispatch, navigation, leave])
  useHardwareBackHandler(loginNavigate.goBack)
  useBrowserBackHandler(route, navigation, loginNavigate.goBack)
  return loginNavigate
}

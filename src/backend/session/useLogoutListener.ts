/*
 * Subscribes the mounted component to three app events and to logins closed elsewhere, and maps
 * each to its own way out. The handlers are made inside the effect, so that its cleanup can take
 * off exactly the functions that it put on.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {navigationContainerRefNavigation as navigation} from '@/navigation/navigation'
import {forgetDrafts} from '@/state/drafts'
import {selectOtpAuthTokenObject} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {initSessionWithPasscode} from './init-session-with-passcode'
import {lockLogin, logout, passcodeLogout} from './logout'
import {onLoginClosedElsewhere} from './stored-logins'

/** Signs out, or asks for the PIN, when a token has expired, nobody has touched the page for hours or another tab did. */
export const useLogoutListener = () => {
  const dispatch = useDispatch<Dispatch>()
  const isPasscodeOptional = useSelector(selectOtpAuthTokenObject)?.passCodeOptional

  useEffect(() => {
    const onLoginOver = () => {
      logout({dispatch, navigation, hardLogout: true})
    }
    // With an optional passcode a new session is started without one, so nobody is asked for it.
    // If that fails, the error is swallowed and nothing else happens here.
    const onSessionOver = () => {
      if (!isPasscodeOptional) passcodeLogout({navigation})
      else initSessionWithPasscode(undefined, dispatch, navigation).catch(ignoreError)
    }
    const onIdle = () => {
      // Without a session there is nothing to lock.
      if (sessionHolder.hasSession()) lockLogin({dispatch, navigation})
    }
    eventsService.on('OTP_TOKEN_EXPIRED', onLoginOver)
    eventsService.on('PASSCODE_REFRESH_TOKEN_EXPIRED', onSessionOver)
    eventsService.on('WEB_IDLE', onIdle)
    const stopListening = onLoginClosedElsewhere(hasLeft => {
      // Drafts are dropped before the logout, and only when the callback gets `hasLeft` as true.
      if (hasLeft) forgetDrafts()
      logout({dispatch, navigation})
    })
    // Runs on unmounting and also when `isPasscodeOptional` changes, so `onSessionOver` doesn't
    // decide by an old value.
    return () => {
      eventsService.off('OTP_TOKEN_EXPIRED', onLoginOver)
      eventsService.off('PASSCODE_REFRESH_TOKEN_EXPIRED', onSessionOver)
      eventsService.off('WEB_IDLE', onIdle)
      stopListening()
    }
  }, [dispatch, isPasscodeOptional])
}

import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {navigationContainerRefNavigation as navigation} from '@/navigation/navigation'
import {selectOtpAuthTokenObject} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {initSessionWithPasscode} from './init-session-with-passcode'
import {logout, passcodeLogout} from './logout'

/** Signs out, or asks for the PIN, when a token has expired or nobody has touched the page for hours. */
export const useLogoutListener = () => {
  const dispatch = useDispatch<Dispatch>()
  const isPasscodeOptional = useSelector(selectOtpAuthTokenObject)?.passCodeOptional

  useEffect(() => {
    const logoutHard = () => logout({dispatch, navigation, hardLogout: true})

    const listeners = {
      OTP_TOKEN_EXPIRED: logoutHard,
      PASSCODE_REFRESH_TOKEN_EXPIRED() {
        if (!isPasscodeOptional) return passcodeLogout({navigation})
        initSessionWithPasscode(undefined, dispatch, navigation).catch(ignoreError)
      },
      WEB_IDLE() {
        if (isPasscodeOptional) return logoutHard()
        if (sessionHolder.hasSession()) passcodeLogout({navigation})
      },
    }
    const entries = Object.entries(listeners)
    for (const [event, listener] of entries) eventsService.on(event, listener)
    return () => {
      for (const [event, listener] of entries) eventsService.off(event, listener)
    }
  }, [dispatch, isPasscodeOptional])
}

import {useEffect, useState} from 'react'
import {useDispatch} from 'react-redux'

import {ignoreError} from '@/core/do-nothing'
import {openInBrowser} from '@/core/open-in-browser'
import {useTranslate} from '@/core/translate'
import {LOGIN} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {hideSplashScreen} from '@/state/splash-screen'
import type {Dispatch} from '@/state/store-access'
import {proceedWithPhoneOrEmail} from './proceed-with-phone-or-email'
import {restoreLoginState} from './restore-login-state'
import {type LoginNavigate, useLoginNavigate} from './use-login-navigate'

const loginIfPhoneNumberGiven = async (
  loginNavigate: LoginNavigate,
  dispatch: Dispatch,
  phone: string | undefined,
) => {
  if (!phone) return false
  try {
    await proceedWithPhoneOrEmail(loginNavigate, dispatch, phone)
    return true
  } catch {
    return false
  }
}

const tryToRestore = async (loginNavigate: LoginNavigate) => {
  await restoreLoginState()
  await loginNavigate.restore()
}

export const useLoginStart = ({navigation, route}: ScreenProps<{phone?: string}>) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN, navigation)
  const [isResuming, setResuming] = useState(true)
  const phone = route.params?.phone

  useEffect(() => {
    const start = async () => {
      const isLoggingIn = await loginIfPhoneNumberGiven(loginNavigate, dispatch, phone)
      if (!isLoggingIn) await tryToRestore(loginNavigate).catch(ignoreError)
      setResuming(false)
      dispatch(hideSplashScreen())
    }
    start()
  }, [loginNavigate, dispatch, phone])

  const open = (addressKey: string) => openInBrowser(translate(addressKey)).catch(ignoreError)

  return {
    isResuming,
    onLogin: loginNavigate.goToStart,
    onOpenTerms: () => open('GENERIC_EULA_URL'),
    onOpenPrivacy: () => open('LOGIN_PRIVACYPOLICY_URL'),
  }
}

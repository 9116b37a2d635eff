/*
 * Holds the two ways on from the role screen. For a patient it tracks the choice and navigates.
 * For a professional it gets a captcha answer, creates the account, logs in with the same number
 * and lets continueAfterLogin pick the next screen. The number isn't passed in: it is read from
 * the store, where the address step has put it.
 */
import {useRef} from 'react'
import {useDispatch, useStore} from 'react-redux'
import {trackAnonymousOnboardingEvent} from '@/backend/analytics/trackers'
import {onboardCareGiver} from '@/backend/workspace/onboarding'
import {useHideSplashScreen} from '@/components/loading/useHideSplashScreen'
import {useAttempt} from '@/components/overlays/useAttempt'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ONBOARDING_SIGNUP_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {continueAfterLogin} from '@/login/flow/continue-after-login'
import {loginAfterSignup} from '@/login/flow/proceed-with-phone-or-email'
import {APP_ONBOARDING_ROLE_PATIENT} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectAppLocalSettings} from '@/state/local-settings'
import {selectLoginState} from '@/state/login-state'
import {selectPhoneNumberValue} from '@/state/phone-number'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'

export const useAppOnboarding = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  // The store is read through getState because signUp waits several times; a value selected at
  // render would be out of date by then.
  const {getState} = useStore<RootState>()
  const [isLoading, runOnce] = useBusy()
  const showCaptchaRef = useRef<() => Promise<string>>(null)
  useHideSplashScreen()

  const trackChoice = (Role: string) =>
    trackAnonymousOnboardingEvent({
      Role,
      FunnelId: selectAppLocalSettings(getState())['onboarding-funnel-id'] ?? '',
    })

  const onPatient = () => {
    trackChoice('INDIVIDUAL')
    navigation.navigate(APP_ONBOARDING_ROLE_PATIENT)
  }

  const signUp = async () => {
    // Gives undefined when no function is in the ref, and the sign-up goes on with that.
    const gRecaptchaResponse = await showCaptchaRef.current?.()
    // Whoever has gone back meanwhile may be correcting the number.
    if (!navigation.isFocused()) return
    // Throws without a number. Like the other failures in signUp, this reaches attempt, which is
    // given the message key for the banner.
    const phoneNumber = assertNonNull(selectPhoneNumberValue(getState()), 'no phone number')
    const {findCountryByCallingCode} = await import('@/core/text/phone-numbers')
    const country = assertNonNull(findCountryByCallingCode(phoneNumber), 'no country').countryCode
    await onboardCareGiver({phoneNumber, country, gRecaptchaResponse})
    // The account exists by now, but whoever has left the screen is not logged in to it.
    if (!navigation.isFocused()) return
    await loginAfterSignup(phoneNumber, dispatch)
    // Has to be read after loginAfterSignup, so that the new login is part of it.
    await continueAfterLogin({dispatch, navigation, loginState: selectLoginState(getState())})
  }

  const onProfessional = () =>
    runOnce(() => {
      trackChoice('REPRESENTATIVE')
      return attempt(SYSTEM_MESSAGE_ONBOARDING_SIGNUP_GENERIC_ERROR, signUp)
    })

  return {isLoading, showCaptchaRef, onPatient, onProfessional}
}

/*
 * Drives the start screen from opening to the moment it can be used. On mount it checks for an
 * update while it tries a handed-over phone number, then a stored login; only when neither leads
 * on does it wait for the update check and offer a copied meeting. The splash screen goes once
 * that is settled, or sooner if an update is due. The state it returns tells the screen whether to
 * show the reminder and whether it is in view.
 */
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {PARAMETER_PHONE} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
  SYSTEM_MESSAGE_SERVICE_UNAVAILABLE,
} from '@/core/settings/start-message-keys'
import {type TextKey, useTranslate} from '@/core/translate'
import {fetchLaterSteps} from '@/login/flow/later-steps'
import {proceedWithPhoneOrEmail} from '@/login/flow/proceed-with-phone-or-email'
import {hasLoginEnded} from '@/login/flow/restore'
import {restoreLoginState} from '@/login/flow/restore-login-state'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {LOGIN} from '@/navigation/route-names'
import {clearSession} from '@/state/login-state'
import {hideSplashScreen, selectSplashScreenVisible} from '@/state/splash-screen'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {showUpdateReminder} from './update-check'
import {type StartProps, useGuestCalls} from './useGuestCalls'
import {useLaterValue} from './useLaterValue'
import {useMaintenance} from './useMaintenance'

const splashFade = 200

/** Whether the screen is there to be seen: what it can do without loads after that. */
const useIsShown = (isResuming: boolean) => {
  const isCovered = useSelector(selectSplashScreenVisible)
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    // Both the splash screen and the resuming must be over before the timer starts; if either
    // comes back within the delay, the cleanup cancels it. Once set, isShown is not taken back.
    if (isCovered || isResuming) return
    const timer = setTimeout(() => setShown(true), splashFade)
    return () => clearTimeout(timer)
  }, [isCovered, isResuming])
  return isShown
}

export const useLoginStart = ({navigation, route}: StartProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN, navigation)
  const offerCopiedMeeting = useGuestCalls({navigation, route})
  const [isResuming, setResuming] = useState(true)
  const [isUpdateDue, setUpdateDue] = useState(false)
  const isShown = useIsShown(isResuming)
  const phone = route.params?.[PARAMETER_PHONE]
  useMaintenance(navigation)

  const tellFailure = () => dispatch(showSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))

  const logIn = async (address: string) => {
    // Turns a failure into false, so that start can go on to the stored login and a later number
    // can show the message.
    try {
      await proceedWithPhoneOrEmail(loginNavigate, dispatch, address)
      return true
    } catch {
      return false
    }
  }

  /** Answers whether somebody's login has led on from here. */
  const resume = async () => {
    // The two steps fail differently: when the state can't be restored, the answer is a quiet
    // false, while a failure in the second step also clears the session and may show a message.
    try {
      await restoreLoginState()
    } catch {
      return false
    }
    try {
      await loginNavigate.restore()
      return true
    } catch (error) {
      // Only from the store: the next start tries again.
      dispatch(clearSession())
      // A login that has ended is an expected outcome, so it brings no error message.
      if (!hasLoginEnded(error)) tellFailure()
      return false
    }
  }

  const checkForUpdate = async () => {
    if (!(await showUpdateReminder().catch(ignoreError))) return
    setUpdateDue(true)
    dispatch(hideSplashScreen())
  }

  const start = async () => {
    // Begun before the login and awaited later, so the two run side by side and their waits don't
    // add up.
    const updateChecked = checkForUpdate()
    const isLoggingIn = phone !== undefined && (await logIn(phone))
    const hasResumed = !isLoggingIn && (await resume())
    setResuming(false)
    // Whoever is led on doesn't wait for the update check. For the others the splash screen stays
    // until it is known whether the reminder replaces the start screen.
    if (!hasResumed) await updateChecked
    dispatch(hideSplashScreen())
    if (!hasResumed) offerCopiedMeeting().catch(ignoreError)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the app opens here
  useEffect(() => {
    start()
  }, [])

  // The number that the screen opened with is skipped here, because start has already tried it.
  useLaterValue(phone, async address => {
    if (!(await logIn(address))) tellFailure()
  })

  useEffect(() => {
    // Most people press "Log In" next.
    if (isShown) fetchLaterSteps().catch(ignoreError)
  }, [isShown])

  const open = (addressKey: TextKey) => openInBrowser(translate(addressKey)).catch(ignoreError)

  return {
    isResuming,
    isUpdateDue,
    isShown,
    onCloseReminder: () => setUpdateDue(false),
    // Messages from an earlier attempt are taken away before the login begins again.
    onLogin() {
      dispatch(hideSystemMessage(SYSTEM_MESSAGE_SERVICE_UNAVAILABLE))
      dispatch(hideSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))
      loginNavigate.goToStart()
    },
    onOpenTerms: () => open('GENERIC_EULA_URL'),
    onOpenPrivacy: () => open('LOGIN_PRIVACYPOLICY_URL'),
  }
}

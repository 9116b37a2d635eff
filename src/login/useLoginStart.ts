/*
 * Holds the logic of the start screen together with its helpers for maintenance, guest calls and
 * visibility. On mount an update check runs beside the login: first a phone number from the route,
 * then the stored login. If neither leads on, the splash screen waits for the check, and a guest
 * may then be offered a copied meeting. Numbers and left meetings that arrive in the route later
 * are handled by effects, each with a ref that remembers the last value dealt with.
 */
import {useEffect, useRef, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {logout} from '@/backend/logout'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {PARAMETER_LEFT_MEETING, PARAMETER_PHONE} from '@/core/constants'
import {ignoreError} from '@/core/do-nothing'
import {eventsService} from '@/core/events'
import {openInBrowser} from '@/core/open-in-browser'
import {
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
  SYSTEM_MESSAGE_SERVICE_UNAVAILABLE,
} from '@/core/system-message-keys'
import {useTranslate} from '@/core/translate'
import {LOGIN, MEETING_CALL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {sessionHolder} from '@/state/session-holder'
import {hideSplashScreen, selectSplashScreenVisible} from '@/state/splash-screen'
import type {Dispatch} from '@/state/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {findCopiedMeeting} from './copied-meeting'
import {proceedWithPhoneOrEmail} from './proceed-with-phone-or-email'
import {hasLoginEnded} from './restore'
import {restoreLoginState} from './restore-login-state'
import {showUpdateReminder} from './update-check'
import {useLoginNavigate} from './use-login-navigate'

const splashFade = 200

/** Both are given by other screens, never by a link. */
export type Props = ScreenProps<{[PARAMETER_PHONE]?: string; [PARAMETER_LEFT_MEETING]?: string}>

/** Brings somebody back to the start screen when a server announces that it is down. */
const useMaintenance = (navigation: Props['navigation']) => {
  const dispatch = useDispatch<Dispatch>()
  useEffect(() => {
    // The message is put into the store before the logout, which is told to leave the store as it
    // is.
    const onUnavailable = () => {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_SERVICE_UNAVAILABLE))
      logout({dispatch, navigation, resetStore: false})
    }
    eventsService.on('SERVICE_UNAVAILABLE', onUnavailable)
    return () => eventsService.off('SERVICE_UNAVAILABLE', onUnavailable)
  }, [dispatch, navigation])
}

/** Offers guests the call that they have just left, and on phones one whose link they have copied. */
const useGuestCalls = ({navigation, route}: Props) => {
  const showLeftMeeting = useShowActionModal('LeftMeetingAsGuest')
  const showJoinCall = useShowActionModal('JoinCallAsGuest')
  const leftMeeting = route.params?.[PARAMETER_LEFT_MEETING]
  // Starts with the value present at the first render, so only a meeting that arrives afterwards
  // is offered.
  const offered = useRef(leftMeeting)

  useEffect(() => {
    if (!leftMeeting || leftMeeting === offered.current) return
    // Remembered before the dialog opens: if the effect runs again because another dependency has
    // changed, the same meeting isn't offered twice.
    offered.current = leftMeeting
    showLeftMeeting().then(({status}) => {
      if (status === 'responded') navigation.navigate(MEETING_CALL, {meetingId: leftMeeting})
    })
  }, [leftMeeting, showLeftMeeting, navigation])

  return async () => {
    // Somebody with a session is no guest, so the clipboard isn't even read.
    if (sessionHolder.hasSession()) return
    const meeting = await findCopiedMeeting()
    // The dialog appears only when a meeting was found, and anything but a response leaves the
    // person here.
    if (meeting && (await showJoinCall()).status === 'responded') {
      navigation.navigate(MEETING_CALL, meeting)
    }
  }
}

/** Whether the screen is there to be seen: what it can do without loads after that. */
const useIsShown = (isResuming: boolean) => {
  const isCovered = useSelector(selectSplashScreenVisible)
  const [isShown, setShown] = useState(false)
  useEffect(() => {
    // The delay counts from the moment when the splash screen is gone and the resuming is over,
    // whichever comes last. A change of either before then clears the timer.
    if (isCovered || isResuming) return
    const timer = setTimeout(() => setShown(true), splashFade)
    return () => clearTimeout(timer)
  }, [isCovered, isResuming])
  return isShown
}

export const useLoginStart = ({navigation, route}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN, navigation)
  const offerCopiedMeeting = useGuestCalls({navigation, route})
  const [isResuming, setResuming] = useState(true)
  const [isUpdateDue, setUpdateDue] = useState(false)
  const isShown = useIsShown(isResuming)
  const phone = route.params?.[PARAMETER_PHONE]
  // Holds the number that start tries itself, which keeps the later effect from logging in with it
  // a second time.
  const knownPhone = useRef(phone)
  useMaintenance(navigation)

  const tellFailure = () => dispatch(showSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))

  const logIn = async (address: string) => {
    // The outcome comes back as true or false and never as a rejection, so each caller decides
    // whether a failure is worth a message.
    try {
      await proceedWithPhoneOrEmail(loginNavigate, dispatch, address)
      return true
    } catch {
      return false
    }
  }

  /** Answers whether somebody's login has led on from here. */
  const resume = async () => {
    // Without a restored state there is nothing to navigate by, so the second step is left out and
    // no message appears.
    try {
      await restoreLoginState()
    } catch {
      return false
    }
    try {
      await loginNavigate.restore()
      return true
    } catch (error) {
      // An ended login quietly leaves the person on the start screen; other errors are told.
      if (!hasLoginEnded(error)) tellFailure()
      return false
    }
  }

  const checkForUpdate = async () => {
    // The reminder is set before the splash screen is hidden, so that it is what comes into view.
    if (!(await showUpdateReminder().catch(ignoreError))) return
    setUpdateDue(true)
    dispatch(hideSplashScreen())
  }

  const start = async () => {
    // Not awaited yet: the check uses the time that the login takes anyway.
    const updateChecked = checkForUpdate()
    const isLoggingIn = phone !== undefined && (await logIn(phone))
    // The stored login is tried only when there was no number or its login failed. After a
    // successful one, hasResumed is false as well, because resume never ran.
    const hasResumed = !isLoggingIn && (await resume())
    setResuming(false)
    if (!hasResumed) await updateChecked
    dispatch(hideSplashScreen())
    if (!hasResumed) offerCopiedMeeting().catch(ignoreError)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the app opens here
  useEffect(() => {
    start()
  }, [])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each address that is handed over later
  useEffect(() => {
    // Skips an empty parameter and a number already tried. Going from A to B and back to A logs in
    // three times, since only the last number is remembered.
    if (!phone || phone === knownPhone.current) return
    knownPhone.current = phone
    logIn(phone).then(isLoggingIn => isLoggingIn || tellFailure())
  }, [phone])

  const open = (addressKey: string) => openInBrowser(translate(addressKey)).catch(ignoreError)

  return {
    isResuming,
    isUpdateDue,
    isShown,
    onCloseReminder: () => setUpdateDue(false),
    onLogin() {
      // An outage message from before would be out of date once the person tries again.
      dispatch(hideSystemMessage(SYSTEM_MESSAGE_SERVICE_UNAVAILABLE))
      loginNavigate.goToStart()
    },
    onOpenTerms: () => open('GENERIC_EULA_URL'),
    onOpenPrivacy: () => open('LOGIN_PRIVACYPOLICY_URL'),
  }
}

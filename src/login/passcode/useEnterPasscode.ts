/*
 * Handles the entry of an existing PIN: the last digit starts the session, and the login then
 * advances. Both entering and resetting go through run, which sets the loading flag, clears old
 * errors and passes a failure to onFailure. That sorts failures into a wrong PIN, a block, a login
 * that is over, and the rest, which get a general message. A timer lifts the block when its time
 * has come.
 */
import {useReducer, useState} from 'react'
import {Keyboard} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import type {ErrorResponse} from '@/api-clients/authentication/errors'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {resetPasscode} from '@/backend/session/authentication'
import {initSessionWithPasscode} from '@/backend/session/init-session-with-passcode'
import {leave} from '@/backend/session/logout'
import {alertService} from '@/components/overlays/alert-service'
import {useInterval} from '@/core/async/useInterval'
import {logger} from '@/core/logger'
import {
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
  SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {endLoginIfOver, leavingWithMessage, logoutWithMessage} from '@/login/flow/end-login'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {LOGIN_ENTER_PASSCODE, MEETING_CALL} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {PASSCODE_LENGTH} from './passcode'

export const useEnterPasscode = ({navigation, route}: ScreenProps<typeof LOGIN_ENTER_PASSCODE>) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN_ENTER_PASSCODE, navigation)
  // Kept from the first render, so the greeting does not change if the user info changes while the
  // page is open.
  const [name] = useState(useSelector(selectUserInfo)?.firstName)
  const [passcode, setPasscode] = useState('')
  const [isLoading, setLoading] = useState(false)
  const [error, setError] = useState<ErrorResponse['errorCode']>()
  const [attemptsLeft, setAttemptsLeft] = useState<number>()
  const [blockedUntil, setBlockedUntil] = useState<string>()
  /** Only a new field takes the focus. */
  const [fieldKey, renewField] = useReducer((count: number) => count + 1, 0)

  useInterval(
    () => {
      // Checked once a second, so the block ends at the first tick at or after its time, up to
      // about a second late.
      if (!blockedUntil || Date.now() < Date.parse(blockedUntil)) return
      setBlockedUntil(undefined)
      // Back to undefined, which the screen reads as the full number of attempts, so the hint
      // disappears with the block.
      setAttemptsLeft(undefined)
      setError(undefined)
    },
    1000,
    [blockedUntil],
  )

  const onFailure = (failure: unknown) => {
    if (isViolatedInvariantError(failure)) return
    // The fallback lets a rejection with null or undefined be taken apart without throwing; it
    // then ends in the last branch.
    const {errorCode, remainingAttempts, cannotRetryUntil} = (failure ??
      {}) as Partial<ErrorResponse>
    if (errorCode === 'INVALID_PASSCODE') {
      setError(errorCode)
      // A missing count becomes 0, since undefined would make the screen assume that all attempts
      // are left.
      setAttemptsLeft(remainingAttempts ?? 0)
    } else if (errorCode === 'EXCEEDED_MAX_PASSCODE_ATTEMPTS') {
      setError(errorCode)
      setBlockedUntil(cannotRetryUntil)
    } else if (!endLoginIfOver(failure, {dispatch, navigation, loginNavigate})) {
      logger.warn(`Could not proceed after entering passcode, error: ${failure}`)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))
    }
  }

  const run = async (step: () => Promise<void>) => {
    setLoading(true)
    setError(undefined)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR))
    try {
      await step()
    } catch (failure) {
      onFailure(failure)
    } finally {
      setLoading(false)
      // Emptied after success and failure alike, so another try starts with no digits.
      setPasscode('')
    }
  }

  const onChangePasscode = (typed: string) => {
    setPasscode(typed)
    // With five digits nothing is sent yet; the sixth submits without a button.
    if (typed.length < PASSCODE_LENGTH) return
    run(async () => {
      await initSessionWithPasscode(typed, dispatch, leavingWithMessage({dispatch, navigation}))
      await loginNavigate.advance()
      const call = route.params?.call
      // Comes after advance, so the call opens on top of where the login led, and is skipped if no
      // session is held by then.
      if (call && sessionHolder.hasSession()) {
        navigationContainerRefNavigation.navigate(MEETING_CALL, call)
      }
    })
  }

  const onResetPasscode = () =>
    run(async () => {
      // The logout waits for the reset. If the reset fails, run reports it and the user stays on
      // this page.
      await resetPasscode()
      logoutWithMessage({dispatch, navigation}, SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO, true)
    })

  const onForgotPasscode = () => {
    Keyboard.dismiss()
    // Dismissing the keyboard took the focus away. Cancelling raises fieldKey, say from 0 to 1,
    // which mounts a new field that can take it again.
    const cancel = {
      text: translate('GENERIC_CANCEL'),
      style: 'cancel' as const,
      onPress: renewField,
    }
    const reset = {
      text: translate('LOGIN_ENTER_PASSCODE_RESET_PASSCODE_ALERT_OPTION'),
      onPress: onResetPasscode,
    }
    const title = translate('RESET_PIN_ALERT_TITLE')
    const message = translate('RESET_PIN_ALERT_MESSAGE')
    alertService({title, message, buttons: [cancel, reset]}, dispatch)
  }

  return {
    name,
    passcode,
    fieldKey,
    isLoading,
    error,
    attemptsLeft,
    blockedUntil,
    onChangePasscode,
    onForgotPasscode,
    // It says "Logout". Back, which may be a slip, keeps what was written before the page was locked.
    onLogout: () => leave({dispatch, navigation}),
  }
}

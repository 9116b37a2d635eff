/*
 * Holds the state and the actions of the code step. A submit first exchanges the code for a token,
 * then starts a session if the token says that no passcode is needed, and then moves on through
 * loginNavigate. Two refs remember the fate of earlier tries, so that a retry after a partial
 * failure neither spends a used code again nor blames the person for it. Failures of all these
 * steps end in handleFailure, which picks between a text in the form and leaving the step.
 */
import {useRef, useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {errorCodeOf, isRefused} from '@/api-clients/refusal'
import {createOtpAuthToken} from '@/backend/session/authentication'
import {initSessionWithPasscode} from '@/backend/session/init-session-with-passcode'
import {saveOtp} from '@/backend/session/session'
import {sendSupportEmailWithPersistedData} from '@/backend/support/support-email'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {alertService} from '@/components/overlays/alert-service'
import {SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED} from '@/core/settings/system-message-keys'
import {DATE_FORMAT_HOURS_MINUTES, formatDate} from '@/core/text/dates'
import {useTranslate} from '@/core/translate'
import {endLoginIfOver, leavingWithMessage} from '@/login/flow/end-login'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {LOGIN_ENTER_ONE_TIME_PASSWORD} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {codeDeliveryHint} from './code-delivery-hint'

/**
 * Counts characters: five keep the button disabled, six enable it.
 */
const CODE_LENGTH = 6
/** The server's lock, in milliseconds. */
const LOCK = 1_200_000

export const useEnterOneTimePassword = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const loginNavigate = useLoginNavigate(LOGIN_ENTER_ONE_TIME_PASSWORD, navigation)
  // May be an e-mail address as well, since codeDeliveryHint takes it as either.
  const {phoneNumber = '', otpDeliveryInformation} = useSelector(selectLoginState)
  const [code, setCode] = useState('')
  const [isLoading, setLoading] = useState(false)
  const [error, setError] = useState('')
  const [isLocked, setLocked] = useState(false)
  // Refs rather than state: they must be readable at once in the next try, and no output depends
  // on them.
  const acceptedCode = useRef('')
  const unansweredCode = useRef('')

  const proveAddress = async () => {
    // A code works once. When only what follows has failed, the next try goes on from there.
    if (acceptedCode.current === code) return
    try {
      const token = await createOtpAuthToken(phoneNumber, code)
      // Whoever has gone back meanwhile may leave the device to somebody else.
      if (!navigation.isFocused()) return
      await saveOtp(token)
      // Set after saveOtp has succeeded. Had it been set earlier, a failed save would make the
      // next try skip the request and go on without a stored token.
      acceptedCode.current = code
    } catch (failure) {
      // Example: 123456 is sent and the connection drops, so it is remembered here. Sent again and
      // answered with INVALID_OTP, it leads back to the start, while a different wrong code just
      // shows the error.
      if (!isRefused(failure)) unansweredCode.current = code
      throw failure
    }
  }

  const handleFailure = (failure: unknown) => {
    const errorCode = errorCodeOf(failure)
    // The answer to its first try was lost: it may have been right, and is used up then.
    const isUsed = errorCode === 'INVALID_OTP' && unansweredCode.current === code
    // Any other failure takes the locked title away again.
    setLocked(errorCode === 'EXCEEDED_MAX_OTP_ATTEMPTS')
    if (errorCode === 'EXCEEDED_MAX_OTP_ATTEMPTS') {
      // Counted from this device's clock at the time of the answer: 1,200,000 ms are 20 minutes,
      // so a refusal at 12:00 shows 12:20.
      const lockedUntilTime = formatDate(Date.now() + LOCK, DATE_FORMAT_HOURS_MINUTES)
      setError(translate('LOGIN_ENTER_ONE_TIME_PASSWORD_EXCEEDED_ATTEMPTS', {lockedUntilTime}))
    } else if (errorCode === 'EXPIRED_OTP' || isUsed) {
      dispatch(showSystemMessage(SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED))
      loginNavigate.goToStart()
    } else if (errorCode === 'INVALID_OTP') {
      setError(translate('PHONE_AUTH_VERIFICATION_CODE_ERROR'))
    } else if (!endLoginIfOver(failure, {dispatch, navigation, loginNavigate})) {
      setError(translate('GENERIC_ERROR_TRY_AGAIN'))
    }
  }

  const submit = async () => {
    setError('')
    setLoading(true)
    try {
      await proveAddress()
      // Read from the holder and not handed over by proveAddress, which returns early when the
      // code was accepted in an earlier try.
      if (sessionHolder.getOtpAuthToken()?.passCodeOptional) {
        await initSessionWithPasscode(
          undefined,
          dispatch,
          leavingWithMessage({dispatch, navigation}),
        )
      }
      await loginNavigate.advance()
    } catch (failure) {
      handleFailure(failure)
    }
    // Reached after success and after a handled failure, so the form doesn't stay locked.
    setLoading(false)
  }
  const canSubmit = !isLoading && code.length === CODE_LENGTH

  const onProblems = () => {
    const goBack = {
      text: translate('LOGIN_PROBLEMS_MODAL_BACK_BUTTON'),
      style: 'cancel' as const,
      onPress: loginNavigate.goBack,
    }
    const contactUs = {
      text: translate('LOGIN_PROBLEMS_MODAL_CONTACT_BUTTON'),
      onPress: () => sendSupportEmailWithPersistedData(translate, phoneNumber),
    }
    const title = translate('LOGIN_PROBLEMS_MODAL_TITLE')
    const message = translate('LOGIN_PROBLEMS_MODAL_BODY')
    alertService({title, message, buttons: [goBack, contactUs]}, dispatch)
  }

  return {
    title: isLocked
      ? translate('LOGIN_ENTER_OTP_ACCOUNT_LOCKED')
      : codeDeliveryHint(translate, otpDeliveryInformation, phoneNumber),
    code,
    error,
    isLoading,
    canSubmit,
    onChangeCode: setCode,
    // The Enter key bypasses the button, so it needs the same canSubmit condition.
    onKeyPress: (event: TextInputKeyPressEvent) => submitOnEnterKey(event, submit, canSubmit),
    onSubmit: submit,
    onBack: loginNavigate.goBack,
    onProblems,
  }
}

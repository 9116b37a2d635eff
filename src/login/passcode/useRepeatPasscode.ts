/*
 * Compares the repeated PIN with the one in the store and, if they match, creates it and completes
 * the login. The order is create, verify, enter: verifying yields the session, and it also settles
 * whether a refused creation left this PIN or another one in force. Failures before the session
 * exists allow another try or end the login; later ones start the login over.
 */
import {useState} from 'react'
import {useStore} from 'react-redux'

import type {Session} from '@/api-clients/authentication/UserApi'
import {errorCodeOf, isFinal} from '@/api-clients/refusal'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {createPasscode, resetPasscode, verifyPasscode} from '@/backend/session/authentication'
import {setAppLocalSetting} from '@/backend/session/local-settings'
import {saveOtp, saveSession} from '@/backend/session/session'
import {fetchUserInfo} from '@/backend/session/users'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO} from '@/core/settings/system-message-keys'
import type {TextKey} from '@/core/translate'
import {endLoginIfOver, logoutWithMessage, startOver} from '@/login/flow/end-login'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {LOGIN_REPEAT_PASSCODE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOtpAuthTokenObject, selectPasscode, updatePasscode} from '@/state/login-state'
import type {AppStore} from '@/state/store/store-access'
import {PASSCODE_LENGTH, showLastDigit, usePasscodeFlow} from './passcode'

export const useRepeatPasscode = ({navigation}: ScreenProps) => {
  const {dispatch, getState} = useStore() as AppStore
  const loginNavigate = useLoginNavigate(LOGIN_REPEAT_PASSCODE, navigation)
  const flow = usePasscodeFlow()
  const [passcode, setPasscode] = useState('')
  const [errorKey, setErrorKey] = useState<TextKey>()
  const [isLoading, setLoading] = useState(false)

  /** A PIN is made once. After a try whose answer was lost, a refusal says that one stands, perhaps this. */
  const create = async (typed: string) => {
    try {
      await createPasscode(typed)
    } catch (error) {
      // A final refusal is left for verify to judge: if this PIN stands, the login goes on. Other
      // errors go up, and the PIN may be tried again.
      if (!isFinal(error)) throw error
    }
  }

  const verify = async (typed: string) => {
    try {
      return await verifyPasscode(typed)
    } catch (error) {
      if (errorCodeOf(error) !== 'INVALID_PASSCODE') throw error
      // An earlier choice stands. It gives way like a PIN that was forgotten.
      await resetPasscode()
      // Nothing is returned here, and submitAndAdvance takes the missing session as the sign to
      // stop.
      logoutWithMessage({dispatch, navigation}, SYSTEM_MESSAGE_LOGIN_PASSCODE_RESET_INFO, true)
    }
  }

  const enter = async (session: Session) => {
    if (flow === 'create-passcode') await setAppLocalSetting('pin-creation-in-progress', false)
    await saveSession(session)
    // Dispatched without digits, as the first entry has served its purpose once the PIN is
    // verified.
    dispatch(updatePasscode())
    // Has its own catch because the PIN exists by now: the outer one could ask for another try at
    // creating it.
    try {
      const otpToken = assertNonNull(selectOtpAuthTokenObject(getState()))
      // Keeps the token but turns off both flags, so it no longer describes a new user or a reset
      // in progress.
      await saveOtp({...otpToken, newUser: false, passCodeResetInProgress: false})
      await fetchUserInfo(assertNonNull(session.userUuid))
      await loginNavigate.advance()
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      logger.warn(`The PIN is created, but the login could not go on: ${error}`)
      startOver({dispatch, loginNavigate})
    }
  }

  const submitAndAdvance = async (typed: string) => {
    setLoading(true)
    try {
      await create(typed)
      const session = await verify(typed)
      if (session) await enter(session)
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      logger.warn(`Could not create the passcode: ${error}`)
      // The error text appears when endLoginIfOver has not ended the login.
      if (!endLoginIfOver(error, {dispatch, navigation, loginNavigate})) {
        setErrorKey('GENERIC_ERROR_TRY_AGAIN')
      }
    } finally {
      setLoading(false)
    }
  }

  const onChangePasscode = async (typed: string) => {
    setPasscode(typed)
    if (typed.length < PASSCODE_LENGTH) return
    // Compared at full length, so a differing digit is not reported while typing. 123457 against
    // 123456 shows its last digit briefly, then the field empties and the error appears.
    if (typed === selectPasscode(getState())) return submitAndAdvance(typed)
    await showLastDigit()
    setPasscode('')
    setErrorKey('CREATE_PASSCODE_PASSCODE_DOES_NOT_MATCH')
  }

  return {flow, passcode, errorKey, isLoading, onChangePasscode, onBack: loginNavigate.goBack}
}

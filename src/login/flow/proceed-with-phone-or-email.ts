import {createFirstTimeOtpAuthToken, createOtp} from '@/backend/session/authentication'
import {initSessionWithPasscode} from '@/backend/session/init-session-with-passcode'
import {clearSession, saveOtp, savePhoneNumber} from '@/backend/session/session'
import {deleteLogin, inTurn} from '@/backend/session/stored-logins'
import {assertNonNull} from '@/core/assert'
import {logger} from '@/core/logger'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {hasPin, updateOtpDeliveryInformation} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {leavingWithMessage} from './end-login'
import type {LoginNavigate} from './login-steps'
import {restoreLoginState} from './restore-login-state'

/** Whoever types an address must find nothing of the person before: neither the login nor patients. */
const forgetLastPerson = () =>
  resetApp([
    'deep-linking',
    'localSettings',
    'phoneNumber',
    'splashScreen',
    'systemMessage',
    'videoBanner',
  ])

/** A professional who has just signed up is let in once without a code. */
export const loginAfterSignup = async (phoneNumberOrEmail: string, dispatch: Dispatch) => {
  const token = await createFirstTimeOtpAuthToken({phoneNumberOrEmail})
  await savePhoneNumber(phoneNumberOrEmail)
  await saveOtp(token)
  const navigation = navigationContainerRefNavigation
  await initSessionWithPasscode(undefined, dispatch, leavingWithMessage({dispatch, navigation}))
}

const requestCode = async (phoneNumberOrEmail: string, dispatch: Dispatch) => {
  dispatch(updateOtpDeliveryInformation(await createOtp(phoneNumberOrEmail)))
  await savePhoneNumber(phoneNumberOrEmail)
}

/**
 * Brings back the login that is stored for an address, up to its PIN. Only a PIN can take the code's place: any other
 * login that was left on the device would let in whoever knows the address.
 */
const reopenLogin = async (phoneNumberOrEmail: string) => {
  await restoreLoginState(phoneNumberOrEmail)
  if (!hasPin(assertNonNull(sessionHolder.getOtpAuthToken()))) {
    await inTurn(deleteLogin)
    throw new Error('The stored login has no PIN.')
  }
  await clearSession()
  await savePhoneNumber(phoneNumberOrEmail)
}

/** Goes on to the PIN where the device knows the address, else to the code that is sent to it. */
export const proceedWithPhoneOrEmail = async (
  loginNavigate: LoginNavigate,
  dispatch: Dispatch,
  phoneNumberOrEmail: string,
) => {
  dispatch(forgetLastPerson())
  try {
    await reopenLogin(phoneNumberOrEmail)
  } catch (error) {
    logger.info(`Could not restore session for the given number or email: ${error}`)
    dispatch(forgetLastPerson())
    try {
      await loginAfterSignup(phoneNumberOrEmail, dispatch)
    } catch {
      await requestCode(phoneNumberOrEmail, dispatch)
    }
    await loginNavigate.advance()
    return
  }
  await loginNavigate.restore()
}

import {createFirstTimeOtpAuthToken, createOtp} from '@/backend/authentication'
import {initSessionWithPasscode} from '@/backend/init-session-with-passcode'
import {saveOtp, savePhoneNumber} from '@/backend/session'
import {logger} from '@/core/logger'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {forgetLogin, updateOtpDeliveryInformation} from '@/state/login-state'
import type {Dispatch} from '@/state/store-access'
import {restoreLoginState} from './restore-login-state'
import type {LoginNavigate} from './use-login-navigate'

/** A professional who has just signed up is let in once without a code. */
const loginAfterSignup = async (phoneNumberOrEmail: string, dispatch: Dispatch) => {
  const token = await createFirstTimeOtpAuthToken({phoneNumberOrEmail})
  await savePhoneNumber(phoneNumberOrEmail)
  await saveOtp(token)
  await initSessionWithPasscode(undefined, dispatch, navigationContainerRefNavigation)
}

const requestCode = async (phoneNumberOrEmail: string, dispatch: Dispatch) => {
  dispatch(updateOtpDeliveryInformation(await createOtp(phoneNumberOrEmail)))
  await savePhoneNumber(phoneNumberOrEmail)
}

/** Resumes the login that is stored for an address, else starts a new one. */
export const proceedWithPhoneOrEmail = async (
  loginNavigate: LoginNavigate,
  dispatch: Dispatch,
  phoneNumberOrEmail: string,
) => {
  // Whoever types an address must never land in the login of the person before.
  dispatch(forgetLogin())
  try {
    await restoreLoginState(phoneNumberOrEmail)
  } catch (error) {
    logger.info(`Could not restore session for the given number or email: ${error}`)
    dispatch(forgetLogin())
    try {
      await loginAfterSignup(phoneNumberOrEmail, dispatch)
    } catch {
      await requestCode(phoneNumberOrEmail, dispatch)
    }
    await loginNavigate.advance()
    return
  }
  loginNavigate.restore().catch(error => logger.info(`The stored login was not resumed: ${error}`))
}

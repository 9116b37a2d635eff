import {OtpApi} from '@/api-clients/authentication/OtpApi'
import {UserApi} from '@/api-clients/authentication/UserApi'
import {withStateInvariant} from '@/backend/guards/invariants'
import {createPlainClient} from '@/backend/http/create-plain-client'
import {askAgain} from '@/core/async/ask-again'
import {selectLoginState, selectOtpAuthToken, selectRefreshToken} from '@/state/login-state'
import type {RootState} from '@/state/store/root-reducer'

const otpApi = createPlainClient(OtpApi, '/authentication')
const userApi = createPlainClient(UserApi, '/authentication')

// Somebody else may have signed in, or nobody may be signed in any more, when an answer arrives. So each of these
// calls fails unless the login that asked is still the one in the store.
const answerFor =
  (selectLogin: (state: RootState) => unknown) =>
  <T>(answer: Promise<T>) =>
    withStateInvariant(answer, selectLogin)

const forThisAddress = answerFor(state => selectLoginState(state).phoneNumber)
const forThisLogin = answerFor(selectOtpAuthToken)
const forThisSession = answerFor(selectRefreshToken)

export const createOtp = (phoneNumberOrEmail: string) =>
  forThisAddress(otpApi.createOtp({phoneNumberOrEmail: {phoneNumberOrEmail}}))

export const createOtpAuthToken = (phoneNumberOrEmail: string, oneTimePassword: string) =>
  forThisAddress(
    otpApi.createOtpAuthToken({oneTimePassword: {phoneNumberOrEmail, oneTimePassword}}),
  )

export const createFirstTimeOtpAuthToken = (phoneNumberOrEmail: {phoneNumberOrEmail: string}) =>
  forThisAddress(otpApi.createOtpAuthTokenForProSignupFirstLogin({phoneNumberOrEmail}))

export const createPasscode = (passCode: string) =>
  forThisLogin(userApi.setPassCode({sixDigitPassCode: {passCode}}))

export const verifyPasscode = (passCode: string) =>
  forThisLogin(userApi.verifyPassCode({sixDigitPassCode: {passCode}}))

export const resetPasscode = () => forThisLogin(userApi.startPassCodeReset())

export const refreshPasscode = (token: string) =>
  forThisSession(askAgain(() => userApi.refreshPassCodeToken({tokenString: {token}})))

/*
 * Describes the calls around one-time passwords in a table from which createApi makes the methods
 * of the class. createOtp takes a phone number or e-mail address and tells how and where the
 * password was delivered. createOtpAuthToken then takes the same address with the password and
 * gives the token for the passcode calls of UserApi.
 */
import {flag, listOf, model, plain, text, type ValueOf} from '../codec'
import {createApi, inBody, publicOperation} from '../operation'
import {Token} from './Token'

export type OtpDeliveryTypeEnum = 'NONE' | 'SMS' | 'EMAIL'

/**
 * Both lists are empty, not undefined, when the server leaves them out.
 */
export const OtpDeliveryInformation = model({
  deliveryType: listOf(plain<OtpDeliveryTypeEnum>()),
  deliveryAddressHint: listOf(text),
})
export type OtpDeliveryInformation = ValueOf<typeof OtpDeliveryInformation>

/** Proves a phone number or e-mail address. */
export const OtpAuthToken = model({
  otpToken: Token,
  newUser: flag,
  passCodeResetInProgress: flag,
  passCodeOptional: flag,
})
export type OtpAuthToken = ValueOf<typeof OtpAuthToken>

const PhoneNumberOrEmail = model({phoneNumberOrEmail: text})
const OneTimePassword = model({phoneNumberOrEmail: text, oneTimePassword: text})

/**
 * The sign-up variant gives the same kind of token for the address alone, without a password.
 */
export class OtpApi extends createApi({
  createOtp: publicOperation(
    'POST /one-time-passwords',
    {phoneNumberOrEmail: inBody(PhoneNumberOrEmail)},
    OtpDeliveryInformation,
  ),
  createOtpAuthToken: publicOperation(
    'POST /one-time-passwords/tokens',
    {oneTimePassword: inBody(OneTimePassword)},
    OtpAuthToken,
  ),
  createOtpAuthTokenForProSignupFirstLogin: publicOperation(
    'POST /one-time-passwords/sign-up-first-login/tokens',
    {phoneNumberOrEmail: inBody(PhoneNumberOrEmail)},
    OtpAuthToken,
  ),
}) {}

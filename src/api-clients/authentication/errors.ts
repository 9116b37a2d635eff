/**
 * Names the reasons for which a call is refused and the body that carries them. These are types
 * only, so nothing here checks at run time that a code is a listed one.
 */
export type ErrorCodeEnum =
  | 'INVALID_OTP_TOKEN'
  | 'INVALID_OTP'
  | 'EXPIRED_OTP'
  | 'INVALID_PASSCODE'
  | 'EXCEEDED_MAX_OTP_ATTEMPTS'
  | 'INVALID_PASSCODE_FORMAT'
  | 'USER_NOT_FOUND'
  | 'INVALID_PASSCODE_REFRESH_TOKEN'
  | 'EXCEEDED_MAX_PASSCODE_ATTEMPTS'
  | 'PASSCODE_RESET_NOT_ALLOWED'
  | 'USER_NOT_PART_OF_ANY_ORGANIZATION'
  | 'USER_NOT_PART_OF_ANY_ACTIVE_ORGANIZATION'
  | 'NOT_FIRST_LOGIN_AFTER_PRO_SIGN_UP'
  | 'USER_PART_OF_SEVERAL_ORGANIZATIONS'

export interface ErrorResponse {
  errorCode: ErrorCodeEnum
  /** ISO 8601 text: callers get a refused call's body as it came. */
  cannotRetryUntil?: string
  remainingAttempts?: number
}

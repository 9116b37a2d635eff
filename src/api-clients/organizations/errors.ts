/**
 * Limits the code in an ErrorResponse to five literals that callers can compare.
 */
export type ErrorCodeEnum =
  | 'IMAGE_MAXIMUM_SIZE_EXCEEDED'
  | 'INVALID_EMAIL_ADDRESS'
  | 'FIRST_NAME_SHOULD_NOT_BE_BLANK'
  | 'LAST_NAME_SHOULD_NOT_BE_BLANK'
  | 'EMAIL_IN_USE_WITH_DIFFERENT_PHONE'

export interface ErrorResponse {
  errorCode: ErrorCodeEnum
}

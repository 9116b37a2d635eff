import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {refreshPasscodeToken} from '@/backend/session/refresh-passcode-token'
import {ignoreError} from '@/core/async/do-nothing'
import {getAuthorizationHeader, getExtraHeaders} from './headers'
import {HttpError} from './http-error'
import type {RequestOptions} from './request'

/** Sends requests in the name of whoever is signed in. */
export const sessionHooks = {
  onRequest(headers) {
    const authorization = getAuthorizationHeader()
    return {...headers, ...(authorization && {authorization}), ...getExtraHeaders()}
  },
  // The second try takes the token of that moment, so it must not go out once another person has signed in.
  onForbidden: () => withLoggedInStateInvariant(refreshPasscodeToken().catch(ignoreError)),
  onError(error) {
    throw error instanceof HttpError && error.reason ? error.reason : error
  },
} satisfies RequestOptions

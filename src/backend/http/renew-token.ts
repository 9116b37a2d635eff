import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {refreshPasscodeToken} from '@/backend/session/refresh-passcode-token'
import {ignoreError} from '@/core/async/do-nothing'

/** The second try takes the token of that moment, so it must not go out once another person has signed in. */
export const renewToken = () =>
  withLoggedInStateInvariant(refreshPasscodeToken().catch(ignoreError))

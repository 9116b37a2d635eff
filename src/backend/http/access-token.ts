import {selectOtpAuthToken, selectPasscodeToken} from '@/state/login-state'
import {getState} from '@/state/store/store-access'

/** The token that a client's operation asks for, "" when there is none. */
export const provideAccessToken = (scheme: string) => {
  const state = getState()
  if (!state) return ''
  if (scheme === 'otpToken') return selectOtpAuthToken(state) ?? ''
  if (scheme === 'passCodeToken') return selectPasscodeToken(state) ?? ''
  return ''
}

export const providePassCodeToken = () => provideAccessToken('passCodeToken')

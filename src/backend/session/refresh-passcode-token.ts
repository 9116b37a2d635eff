import {AppState} from 'react-native'
import type {Session} from '@/api-clients/authentication/UserApi'
import {errorCodeOf, isFinal} from '@/api-clients/refusal'
import {eventsService} from '@/core/async/events'
import {logger} from '@/core/logger'
import {sessionHolder} from '@/state/store/session-holder'
import {refreshPasscode} from './authentication'
import {saveSession} from './session'

const refresh = async (token: string) => {
  logger.info('Refreshing passcode token')
  try {
    return await saveSession(await refreshPasscode(token))
  } catch (error) {
    // Only the server can end the session: a weak network must not lock people out of what they are writing. The next
    // call with an expired token tries again.
    if (isFinal(error)) {
      const isLoginOver = errorCodeOf(error) === 'INVALID_OTP_TOKEN'
      eventsService.emit(isLoginOver ? 'OTP_TOKEN_EXPIRED' : 'PASSCODE_REFRESH_TOKEN_EXPIRED')
    }
    throw error
  }
}

/** Links and notifications reach an app that was away a moment before it counts as in front. */
const untilInFront = () =>
  new Promise<void>(resolve => {
    const end = () => {
      subscription.remove()
      clearTimeout(timer)
      resolve()
    }
    const subscription = AppState.addEventListener('change', end)
    const timer = setTimeout(end, 1_000)
  })

let running: {token: string; result: Promise<Session>} | undefined

/** Gets new passcode tokens for the open session, if there is one. Several callers share one refresh. */
export const refreshPasscodeToken = async () => {
  if (AppState.currentState === 'background') await untilInFront()
  const token = sessionHolder.getRefreshToken()
  if (!token || AppState.currentState === 'background') return
  if (running?.token !== token) {
    const started = {token, result: refresh(token)}
    running = started
    const finish = () => {
      if (running === started) running = undefined
    }
    started.result.then(finish, finish)
  }
  return running?.result
}

import {AppState} from 'react-native'
import type {Action, Middleware} from 'redux'
import {UtilitiesApi} from '@/api-clients/utilities'
import {createClient} from '@/backend/http/create-client'
import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {logger} from '@/core/logger'
import {getEnvironment} from '@/core/settings/environment'
import {UPDATE_SESSION} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {refreshPasscodeToken} from './refresh-passcode-token'

const {getTime} = createClient(UtilitiesApi)

/** For what can't go on with a token that the server refuses. */
export const ensureRefreshedPasscodeToken = async () => {
  const now = await getTime()
  const expiration = sessionHolder.getTokenExpires()
  if (!expiration || expiration < now) await refreshPasscodeToken()
}

// Timers fire at once when they are set to more than 24.8 days.
const longestDelay = 2 ** 31 - 1

let timer: ReturnType<typeof setTimeout> | undefined
const stopTimer = () => clearTimeout(timer)

const refreshInBackground = () => refreshPasscodeToken().catch(ignoreError)

const schedule = async () => {
  const expiration = sessionHolder.getTokenExpires()
  if (!expiration) return
  const remaining = expiration.getTime() - (await getTime()).getTime()
  // Meanwhile the session may have ended, or another one has its own timer.
  if (sessionHolder.getTokenExpires() !== expiration) return

  const delay = Math.min(Math.floor(remaining * 0.8), longestDelay)
  if (getEnvironment() === 'development') {
    logger.info(
      `Passcode token will expire in ${Math.ceil(remaining / 1000)} seconds, will attempt to refresh it in ${Math.ceil(delay / 1000)} seconds`,
    )
  }
  stopTimer()
  timer = setTimeout(refreshInBackground, delay)
}

/** The store's part that refreshes the passcode token before it expires, and whenever the app comes to the front. */
export const schedulePasscodeRefresh = (): Middleware => {
  AppState.addEventListener('change', state => {
    if (state === 'background') stopTimer()
    if (state === 'active') refreshInBackground()
  })
  eventsService.on('LOGGING_OUT', stopTimer)

  return () => next => action => {
    const result = next(action)
    if ((action as Action).type === UPDATE_SESSION) schedule().catch(ignoreError)
    return result
  }
}

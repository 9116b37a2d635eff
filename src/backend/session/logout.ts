import {eventsService} from '@/core/async/events'
import {clearCacheFolder} from '@/core/device/clear-cache-folder'
import {logger} from '@/core/logger'
import {PARAMETER_PHONE} from '@/core/settings/constants'
import {LOGIN, LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import type {NavigateOnly} from '@/navigation/types'
import {hasPin} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {clearSession} from './session'
import {closeSessionAndResetRole, closeSessionWithCleanup, forgetUnsent} from './session-closer'

export interface WayOut {
  dispatch: Dispatch
  navigation: NavigateOnly
}

interface LogoutRequest extends WayOut {
  /** Also forgets the login on the device; a soft one keeps it, so that the next needs the PIN only. */
  hardLogout?: boolean
  /** False keeps what is loaded, for when the server is away. */
  resetStore?: boolean
  /** Lets the other tabs forget what was written in them, too. */
  hasLeft?: boolean
  /** Begins a new login for this address at once. */
  reloginWithPhoneNumber?: string
}

/** The one way out, whoever or whatever ends the session. Never fails; afterwards the start screen is open. */
export const logout = async ({
  dispatch,
  navigation,
  hardLogout = false,
  resetStore = true,
  hasLeft,
  reloginWithPhoneNumber,
}: LogoutRequest) => {
  eventsService.emit('LOGGING_OUT')
  // Where no PIN is asked, whoever comes next would be let in by a login that stays.
  const isHard = hardLogout || sessionHolder.getOtpAuthToken()?.passCodeOptional
  logger.warn(isHard ? 'Hard logout' : 'Soft logout')
  await (isHard ? closeSessionWithCleanup() : closeSessionAndResetRole(hasLeft))

  if (resetStore) dispatch(resetApp(['deep-linking', 'splashScreen']))
  clearCacheFolder('image_cache')
  if (reloginWithPhoneNumber) {
    navigation.navigate(LOGIN, {[PARAMETER_PHONE]: reloginWithPhoneNumber})
  } else {
    navigation.navigate(LOGIN)
  }
}

/**
 * For somebody who chooses to go: what they have not sent is not for whoever comes next. Whom a failure has logged out
 * finds it again, unless the device had to forget the login, too.
 */
export const leave = (request: WayOut & Pick<LogoutRequest, 'hardLogout'>) => {
  forgetUnsent()
  return logout({...request, hasLeft: true})
}

/** Asks for the PIN again; everything else stays as it is. */
export const passcodeLogout = async ({navigation}: Pick<WayOut, 'navigation'>) => {
  eventsService.emit('LOGGING_OUT')
  try {
    await clearSession()
  } catch {
    // Somebody has logged out meanwhile, and stands at the start screen.
    return
  }
  navigation.navigate(LOGIN_ENTER_PASSCODE)
}

/** For a login that nobody has touched for hours. */
export const lockLogin = async (request: WayOut) => {
  const otpAuthToken = sessionHolder.getOtpAuthToken()
  const isSafe = otpAuthToken && hasPin(otpAuthToken)
  await (isSafe ? passcodeLogout(request) : logout({...request, hardLogout: true}))
}

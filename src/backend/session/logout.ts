import {removeAllAnswers} from '@/backend/care/forms/kept-answers'
import {removeAllUnsent} from '@/backend/messaging/unsent-messages'
import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {clearCacheFolder} from '@/core/device/clear-cache-folder'
import {logger} from '@/core/logger'
import {PARAMETER_PHONE} from '@/core/settings/constants'
import {LOGIN, LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import type {NavigateOnly} from '@/navigation/types'
import {hardLogout as hardLogoutAction, softLogout} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {clearSession} from './session'

interface LogoutRequest {
  dispatch: Dispatch
  navigation: NavigateOnly
  /** Also forgets the login on the device; a soft one keeps it, so that the next needs the PIN only. */
  hardLogout?: boolean
  /** False keeps what is loaded, for when the server is away. */
  resetStore?: boolean
  /** Begins a new login for this address at once. */
  reloginWithPhoneNumber?: string
}

/** Returns before it has happened: listen for "SESSION_CLOSED" to act after the logout. */
export const logout = ({
  dispatch,
  navigation,
  hardLogout = false,
  resetStore = true,
  reloginWithPhoneNumber,
}: LogoutRequest) => {
  eventsService.emit('LOGGING_OUT')
  logger.info('Starting to log out')
  // Where no PIN is asked, whoever comes next would be let in by a login that stays.
  const isHard = hardLogout || sessionHolder.getOtpAuthToken()?.passCodeOptional
  logger.warn(isHard ? 'Hard logout' : 'Soft logout')
  dispatch(isHard ? hardLogoutAction() : softLogout())

  eventsService.once('SESSION_CLOSED', () => {
    logger.warn('Reset App')
    if (resetStore) dispatch(resetApp(['splashScreen']))
    clearCacheFolder('image_cache')
    logger.warn('Redirect to login')
    if (reloginWithPhoneNumber) {
      navigation.navigate(LOGIN, {[PARAMETER_PHONE]: reloginWithPhoneNumber})
    } else {
      navigation.navigate(LOGIN)
    }
  })
}

/**
 * For somebody who chooses to go: what they have not sent is not for whoever comes next. Whom a failure has logged out
 * finds it again, unless the device had to forget the login, too.
 */
export const leave = ({dispatch, navigation}: Pick<LogoutRequest, 'dispatch' | 'navigation'>) => {
  removeAllUnsent()
  removeAllAnswers()
  logout({dispatch, navigation})
}

/** Asks for the PIN again; everything else stays as it is. */
export const passcodeLogout = ({navigation}: {navigation: NavigateOnly}) => {
  eventsService.emit('LOGGING_OUT')
  clearSession()
    .then(() => navigation.navigate(LOGIN_ENTER_PASSCODE))
    // Somebody has logged out meanwhile, and stands at the start screen.
    .catch(ignoreError)
}

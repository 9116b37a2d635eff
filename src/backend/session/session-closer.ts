import {emptyOutbox} from '@/backend/messaging/outbox'
import {messagingService} from '@/backend/push'
import {ignoreError} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {removeAllFiles} from '@/core/device/kept-files'
import {removeTriageCookie} from '@/core/device/triage-cookie'
import {logger} from '@/core/logger'
import {forgetDrafts} from '@/state/drafts'
import {closeLoginKeepingAddress, deleteLogin, getOwnLoginId, inTurn} from './stored-logins'

/** Never fails: people get out even when the device can't store anything. */
const close = (closeLogin: () => Promise<void>) => {
  // Where a hand-over has failed before, it is still there.
  removeTriageCookie()
  return inTurn(async () => {
    try {
      await closeLogin()
    } catch (error) {
      logger.warn(`Could not close the stored login: ${error}`)
    }
    eventsService.emit('SESSION_CLOSED')
  })
}

/** Nothing that is being written or waits to be sent is for whoever comes next. */
export const forgetUnsent = () => {
  const login = getOwnLoginId()
  forgetDrafts()
  removeAllFiles(login).catch(ignoreError)
  emptyOutbox(login)
}

/** Forgets the login on this device. */
export const closeSessionWithCleanup = () => {
  messagingService.deletePushToken()
  forgetUnsent()
  return close(deleteLogin)
}

/** Keeps what takes the next login straight to the PIN. */
export const closeSessionAndResetRole = (hasLeft?: boolean) => {
  logger.info('Close Session and Reset Role')
  return close(() => closeLoginKeepingAddress(hasLeft))
}

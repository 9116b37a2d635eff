import type {Action, Middleware} from 'redux'
import {removeAllAnswers} from '@/backend/care/forms/kept-answers'
import {removeAllUnsent} from '@/backend/messaging/unsent-messages'
import {messagingService} from '@/backend/push'
import {eventsService} from '@/core/async/events'
import {removeTriageCookie} from '@/core/device/triage-cookie'
import {logger} from '@/core/logger'
import {forgetDrafts} from '@/state/drafts'
import {HARD_LOGOUT, SOFT_LOGOUT} from '@/state/login-state'
import {closeLoginKeepingAddress, deleteLogin, inTurn} from './stored-logins'

/** The logout waits for the announcement, so it comes even when the device can't store anything. */
const close = (closeLogin: () => Promise<void>) => {
  // Where a hand-over has failed before, it is still there.
  removeTriageCookie()
  forgetDrafts()
  return inTurn(async () => {
    try {
      await closeLogin()
    } catch (error) {
      logger.warn(`Could not close the stored login: ${error}`)
    } finally {
      eventsService.emit('SESSION_CLOSED')
    }
  })
}

export const closeSessionWithCleanup = () => {
  messagingService.deletePushToken()
  removeAllUnsent()
  removeAllAnswers()
  return close(deleteLogin)
}

export const closeSessionAndResetRole = () => {
  logger.info('Close Session and Reset Role')
  return close(closeLoginKeepingAddress)
}

const closers: Record<string, () => Promise<void>> = {
  [SOFT_LOGOUT]: closeSessionAndResetRole,
  [HARD_LOGOUT]: closeSessionWithCleanup,
}

/** The store's part that closes the stored login at a logout. Nobody waits for it but who hears "SESSION_CLOSED". */
export const updateAsyncStorage = (): Middleware => () => next => action => {
  closers[(action as Action).type]?.()
  return next(action)
}

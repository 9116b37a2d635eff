import {ensureRefreshedPasscodeToken} from '@/backend/session/refresh-passcode'
import {eventsService} from '@/core/async/events'
import {logger} from '@/core/logger'
import {navigationContainerRef} from '@/navigation/navigation'
import {sessionHolder} from '@/state/store/session-holder'
import type {NotificationData} from './messages'

let opensAtOnce = false
/** Until a home is shown, or while nobody is signed in. Only the latest counts. */
let waiting: NotificationData | undefined

const open = async (data: NotificationData) => {
  try {
    // All loaders hang on this, which the start of the app can do without.
    const {isNotificationApplicable, navigateFromNotification} = await import(
      './navigate-from-notification'
    )
    if (!isNotificationApplicable(data)) return
    await ensureRefreshedPasscodeToken()
    await navigateFromNotification(data)
  } catch (error) {
    logger.warn(`Could not open the notification: ${error}`)
  }
}

const canOpen = () => sessionHolder.hasSession() && navigationContainerRef.isReady()

export const handleInteraction = (data: NotificationData) => {
  if (opensAtOnce && canOpen()) open(data)
  else waiting = data
}

/** Opens the notification that waits, if it is for whoever has just entered. */
export const handlePendingInteraction = async () => {
  if (!waiting || !canOpen()) return
  const data = waiting
  waiting = undefined
  await open(data)
}

export const enableInteractionHandling = () => {
  opensAtOnce = true
}

// A reloaded page resumes the session before it has screens.
eventsService.on('NAVIGATION_READY', handlePendingInteraction)

// Until the next home is shown.
eventsService.on('LOGGING_OUT', () => {
  opensAtOnce = false
})

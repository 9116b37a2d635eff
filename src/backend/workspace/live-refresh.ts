import {useEffect, useRef, useState} from 'react'
import {isFinal} from '@/api-clients/refusal'
import {messagingService} from '@/backend/push'
import {type DataMessagePayload, isDataMessagePayload} from '@/backend/push/messages'
import {eventsService, type PushMessage} from '@/core/async/events'
import {timeout} from '@/core/async/timeout'
import {useInterval} from '@/core/async/useInterval'
import {logger} from '@/core/logger'
import {POLLING_INTERVAL_PUSH_CONNECTION} from '@/core/settings/constants'

/**
 * Hears of what other people change while the screen is open. Each change is told once, so a handler that fails is called
 * again until it succeeds or the server refuses.
 */
export const useDataMessages = (handler: (message: DataMessagePayload) => unknown) => {
  // Always the function of the latest drawing, which knows the screen's current state.
  const newest = useRef(handler)
  useEffect(() => {
    newest.current = handler
  })

  useEffect(() => {
    let isOpen = true
    const handle = async (message: DataMessagePayload, wait = 2_000) => {
      try {
        await newest.current(message)
      } catch (error) {
        if (isFinal(error)) return
        await timeout(wait)
        if (isOpen) await handle(message, Math.min(2 * wait, 60_000))
      }
    }
    const onMessage = ({data}: PushMessage) => {
      if (isDataMessagePayload(data)) handle(data)
    }
    eventsService.on('MESSAGING_FOREGROUND_MESSAGE', onMessage)
    return () => {
      isOpen = false
      eventsService.off('MESSAGING_FOREGROUND_MESSAGE', onMessage)
    }
  }, [])
}

/** Whether a screen must ask the server again and again, because no push messages reach this device. */
export const usePollingFallback = (what: string) => {
  const [isPolling, setPolling] = useState(false)

  const choose = async () => {
    // Nobody knows after a failure, and old news are worse than a few calls too many.
    const isListening = await messagingService.isListening().catch(() => false)
    if (!isListening && !isPolling) logger.info(`Using polling fallback to refresh ${what}`)
    setPolling(!isListening)
  }
  // The permission may be given, and the connection lost, while the screen is open.
  useInterval(choose, POLLING_INTERVAL_PUSH_CONNECTION, [isPolling])

  return isPolling
}

import {useEffect, useRef, useState} from 'react'
import {messagingService} from '@/backend/push'
import {type DataMessagePayload, isDataMessagePayload} from '@/backend/push/messages'
import {eventsService, type PushMessage} from '@/core/async/events'
import {useInterval} from '@/core/async/useInterval'
import {logger} from '@/core/logger'
import {POLLING_INTERVAL_PUSH_CONNECTION} from '@/core/settings/constants'

/** Hears of what other people change while the screen is open. */
export const useDataMessages = (handler: (message: DataMessagePayload) => void) => {
  // Always the function of the latest drawing, which knows the screen's current state.
  const newest = useRef(handler)
  useEffect(() => {
    newest.current = handler
  })

  useEffect(() => {
    const onMessage = ({data}: PushMessage) => {
      if (isDataMessagePayload(data)) newest.current(data)
    }
    eventsService.on('MESSAGING_FOREGROUND_MESSAGE', onMessage)
    return () => eventsService.off('MESSAGING_FOREGROUND_MESSAGE', onMessage)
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

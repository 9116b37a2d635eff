import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {AppState} from 'react-native'
import {isFinal} from '@/api-clients/refusal'
import {messagingService} from '@/backend/push'
import {type DataMessagePayload, isDataMessagePayload} from '@/backend/push/messages'
import {refreshPasscodeToken} from '@/backend/session/refresh-passcode-token'
import {eventsService, type PushMessage} from '@/core/async/events'
import {createQueue} from '@/core/async/queue'
import {timeout} from '@/core/async/timeout'
import {useInterval} from '@/core/async/useInterval'
import {logger} from '@/core/logger'
import {POLLING_INTERVAL_PUSH_CONNECTION} from '@/core/settings/constants'

/** Nobody tells a second time what is new, so what fails is tried again until it succeeds or the server refuses. */
const persist = async (
  task: () => unknown,
  isWanted: () => boolean,
  wait = 2_000,
): Promise<void> => {
  try {
    await task()
  } catch (error) {
    if (isFinal(error)) return
    await timeout(wait)
    if (isWanted()) await persist(task, isWanted, Math.min(2 * wait, 60_000))
  }
}

/** Hears of what other people change while the screen is open. */
export const useDataMessages = (handler: (message: DataMessagePayload) => unknown) => {
  // Always the function of the latest drawing, which knows the screen's current state.
  const newest = useRef(handler)
  useEffect(() => {
    newest.current = handler
  })

  useEffect(() => {
    let isOpen = true
    const isWanted = () => isOpen
    const onMessage = ({data}: PushMessage) => {
      if (isDataMessagePayload(data)) persist(() => newest.current(data), isWanted)
    }
    eventsService.on('MESSAGING_FOREGROUND_MESSAGE', onMessage)
    return () => {
      isOpen = false
      eventsService.off('MESSAGING_FOREGROUND_MESSAGE', onMessage)
    }
  }, [])
}

/**
 * Loads what others have changed while nobody looked: push messages tell only whoever has the app in sight. However often
 * somebody comes and goes, one load follows the other.
 */
export const useReturn = (load: () => Promise<unknown>) => {
  const catchUp = useEffectEvent(async () => {
    // The old token may have expired meanwhile.
    await refreshPasscodeToken()
    await load()
  })

  useEffect(() => {
    let isOpen = true
    let isBehind = false
    const inTurn = createQueue()
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return
      isBehind = true
      inTurn(async () => {
        if (!isBehind) return
        isBehind = false
        await persist(catchUp, () => isOpen)
      })
    })
    return () => {
      isOpen = false
      subscription.remove()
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

import {type DependencyList, useEffect} from 'react'

import {logger} from '@/core/logger'
import {useAppState} from './useAppState'

const runGuarded = (handler: () => void) => {
  try {
    handler()
  } catch (error) {
    logger.info(`useInterval handler threw error: "${error}"`)
  }
}

/** Calls the handler every interval while the app is in the foreground, and at once whenever it starts anew. */
export const useInterval = (
  handler: () => void,
  interval: number,
  inputs: DependencyList = [],
  runAtOnce = true,
) => {
  const appState = useAppState()

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler alone must not restart the count
  useEffect(() => {
    if (appState !== 'active') return
    if (runAtOnce) runGuarded(handler)
    const timer = setInterval(handler, interval)
    return () => clearInterval(timer)
  }, [interval, appState, ...inputs])
}

import {useCallback, useEffect, useRef} from 'react'
import {useDispatch} from 'react-redux'

import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {type Facts, hideSystemMessage, showSystemMessage} from '@/state/system-message'

/**
 * Does what somebody has asked for on this screen, and tells a failure by its banner. The banner of the last time goes at
 * once. A failure that comes too late is not told: the screen is gone, or another workspace open. Gives what the action
 * gave, and nothing after a failure.
 */
export const useAttempt = () => {
  const dispatch = useDispatch()
  const isHere = useRef(true)
  useEffect(() => {
    isHere.current = true
    return () => {
      isHere.current = false
    }
  }, [])

  return useCallback(
    async <T>(failureKey: string, action: () => Promise<T>, facts?: Facts) => {
      dispatch(hideSystemMessage(failureKey))
      try {
        return await action()
      } catch (error) {
        if (isHere.current && !isViolatedInvariantError(error)) {
          dispatch(showSystemMessage(failureKey, facts))
        }
      }
    },
    [dispatch],
  )
}

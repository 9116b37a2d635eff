import {useCallback, useEffect, useRef} from 'react'
import {useDispatch} from 'react-redux'

import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {logger} from '@/core/logger'
import {
  aboutPatient,
  type Facts,
  hideSystemMessage,
  showSystemMessage,
} from '@/state/system-message'

/**
 * Does what somebody has asked for, and tells a failure by its banner; that of the last time goes at once. Gives what the
 * action gave, and nothing after a failure.
 *
 * A failure that comes too late is not told: the screen is gone, or another workspace open. Only what concerns a patient
 * waits until one of their screens is open again.
 */
export const useAttempt = (individualId?: string) => {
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
      const key = aboutPatient(failureKey, individualId)
      dispatch(hideSystemMessage(key))
      try {
        return await action()
      } catch (error) {
        logger.info(`${failureKey}: ${error}`)
        const isInTime = isHere.current || individualId
        if (isInTime && !isViolatedInvariantError(error)) dispatch(showSystemMessage(key, facts))
      }
    },
    [dispatch, individualId],
  )
}

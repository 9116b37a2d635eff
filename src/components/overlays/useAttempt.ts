import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {onlyHere} from '@/backend/guards/only-here'
import {useIsHere} from '@/core/async/useIsHere'
import {logger} from '@/core/logger'
import type {Dispatch} from '@/state/store/store-access'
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
  const dispatch = useDispatch<Dispatch>()
  const isHere = useIsHere()

  return useCallback(
    async <T>(failureKey: string, action: () => Promise<T>, facts?: Facts) => {
      const key = aboutPatient(failureKey, individualId)
      // The same person may be a patient of the next workspace, too.
      const dispatchInTime = individualId ? onlyHere(dispatch) : dispatch
      dispatch(hideSystemMessage(key))
      try {
        return await action()
      } catch (error) {
        logger.info(`${failureKey}: ${error}`)
        const isInTime = isHere.current || individualId
        if (isInTime && !isViolatedInvariantError(error))
          dispatchInTime(showSystemMessage(key, facts))
      }
    },
    [dispatch, individualId, isHere],
  )
}

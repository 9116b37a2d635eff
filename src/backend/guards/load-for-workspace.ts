import {logger} from '@/core/logger'
import {type ErrorCode, updateError} from '@/state/error'
import type {Dispatch} from '@/state/store/store-access'
import {isViolatedInvariantError, withOrganizationInvariant} from './invariants'

/** Loads for the open workspace. A failure is recorded, unless nobody waits for the answer any more. */
export const loadForWorkspace = async <T>(
  dispatch: Dispatch,
  [what, code]: [string, ErrorCode],
  answer: Promise<T>,
): Promise<T> => {
  try {
    return await withOrganizationInvariant(answer)
  } catch (error) {
    if (!isViolatedInvariantError(error)) {
      logger.info(`Failed to fetch ${what}, error: ${error}`)
      dispatch(updateError(code))
    }
    throw error
  }
}

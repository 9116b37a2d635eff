import {timeout} from '@/core/async/timeout'
import type {Facts} from './system-message'

/** Something that somebody has sent or asked for, and that they haven't seen fail. */
export interface LateFailure {
  /** Whom to tell. The next person at this device hears nothing. */
  userId?: string
  /** Where it was. */
  organizationId?: string
  /** What it was about. */
  title: string
  /** Without one, the text asks to try again. */
  failureKey?: string
  facts?: Facts
  /** The conversation that shows it. Several failures in one are told as one. */
  chat?: string
  /** Perhaps only the answer was lost. */
  hasArrived?: () => Promise<boolean>
}

const READING_TIME = 2_000

let failures: LateFailure[] = []

/**
 * Called at every failure. Whoever is still there two seconds later has seen it: without a connection things fail at once,
 * in front of somebody who is on their way out.
 */
export const noteFailure = async (failure: LateFailure, isSeen: () => boolean) => {
  await timeout(READING_TIME)
  if (isSeen()) return
  endLateFailure(failure)
  failures.push(failure)
}

/** What somebody is to be told next. */
export const findLateFailure = (userId?: string) =>
  failures.find(failure => failure.userId === userId)

/** Or all of a conversation: whoever opens it sees what has failed there. */
export const endLateFailure = (ended: Pick<LateFailure, 'chat'>) => {
  const isOther = ({chat}: LateFailure) => !chat || chat !== ended.chat
  failures = failures.filter(failure => failure !== ended && isOther(failure))
}

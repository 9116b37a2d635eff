import type {UnknownAction} from 'redux'

import {logger} from '@/core/logger'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {askInOrder, outdateAnswers, type Subject} from './answer-order'
import {
  isViolatedInvariantError,
  withInvariant,
  withLoggedInStateInvariant,
  withOrganizationInvariant,
} from './invariants'

interface Load<Answer> {
  /** Of several answers about it, only that to the last question counts. The log names it, too. */
  what: Subject
  /** Whose it is. Background chains may get to a load when another workspace is open already. */
  organizationId?: string
  /** Belongs to the person, whichever workspace is open. */
  isPersonal?: boolean
  /** What else must stay the same until the answer, such as the patient on screen. */
  stillFor?: () => unknown
  begin?: () => UnknownAction
  ask: () => Promise<Answer>
  /** Gives nothing when the answer changes nothing. `isNewest` tells whether a part of it has not been told anew since. */
  store: (answer: Answer, isNewest: (part: Subject) => boolean) => UnknownAction | undefined
  fail?: (error: unknown) => UnknownAction
}

/**
 * Loads something of the open workspace into the store. Gives the answer, or nothing when it came too late: somebody
 * else is signed in, another workspace is open, or a newer answer is there. Fails when the server does, unless that comes
 * too late.
 */
export const load = async <Answer>(
  dispatch: Dispatch,
  {what, organizationId, isPersonal, stillFor = () => '', ...steps}: Load<Answer>,
): Promise<Answer | undefined> => {
  const {begin, ask, store, fail} = steps
  if (organizationId && organizationId !== sessionHolder.getOrganizationId()) return
  const isNewest = askInOrder()
  const whileOpen = isPersonal ? withLoggedInStateInvariant : withOrganizationInvariant
  if (begin) dispatch(begin())
  try {
    const answer = await whileOpen(withInvariant(ask(), stillFor))
    if (!isNewest(what)) return
    const action = store(answer, isNewest)
    if (action) dispatch(action)
    return answer
  } catch (error) {
    if (isViolatedInvariantError(error) || !isNewest(what, {hasFailed: true})) return
    logger.info(`Failed to fetch ${what}: ${error}`)
    if (fail) dispatch(fail(error))
    throw error
  }
}

/**
 * Stores what the server has made of a change, unless another workspace is open by now. What was loaded before the change
 * and arrives later must not undo it.
 */
export const storeSaved = (
  dispatch: Dispatch,
  {what, organizationId, action}: {what: Subject; organizationId: string; action: UnknownAction},
) => {
  if (sessionHolder.getOrganizationId() !== organizationId) return
  outdateAnswers(what)
  dispatch(action)
}

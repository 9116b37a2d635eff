import {
  isViolatedInvariantError,
  withInvariant,
  withOrganizationInvariant,
} from '@/backend/guards/invariants'
import {logger} from '@/core/logger'
import {SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR} from '@/core/settings/system-message-keys'
import type {ContactRequest, ContactRequestAnswer} from '@/state/records/contact-request'
import {emptyRequest, requestFailure, requestLoading, requestSuccess} from '@/state/request'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {getOrganizationRequestingPatient} from './requesters'

const emptyAnswer: ContactRequestAnswer = {questionNumber: 0, question: '', answer: ''}

/** The record with the members of the empty one, and those of the reply that hold something. */
const fill = <T extends object>(empty: T, reply: Partial<T>) =>
  Object.fromEntries(
    Object.entries(empty).map(([name, nothing]) => [name, reply[name as keyof T] || nothing]),
  ) as T

const toContactRequest = (reply: Partial<ContactRequest>): ContactRequest => {
  const request = fill(emptyRequest, reply)
  return {...request, form: request.form.map(answer => fill(emptyAnswer, answer))}
}

const reportFailure = (dispatch: Dispatch, reason: unknown) => {
  logger.info(`Failed to fetch patient request, error: ${reason}.`)
  dispatch(showSystemMessage(SYSTEM_MESSAGE_REQUESTER_FETCH_ERROR))
}

let lastRequesterId: string | undefined

const load = async (dispatch: Dispatch, organizationId: string, requesterId: string) => {
  lastRequesterId = requesterId
  dispatch(requestLoading())
  try {
    const reply = getOrganizationRequestingPatient(organizationId, requesterId)
    // A late reply must not put another person before whoever is about to confirm.
    const request = await withOrganizationInvariant(withInvariant(reply, () => lastRequesterId))
    dispatch(requestSuccess(toContactRequest(request)))
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    dispatch(requestFailure())
    reportFailure(dispatch, error)
  }
}

/** Starts to load what somebody answered who asks to become a patient. Fails at once without a workspace. */
export const fetchRequest = (dispatch: Dispatch, requesterId: string) => {
  const organizationId = sessionHolder.getOrganizationId()
  if (!organizationId) {
    const reason = 'No organization id available'
    reportFailure(dispatch, reason)
    throw new Error(reason)
  }
  load(dispatch, organizationId, requesterId)
}

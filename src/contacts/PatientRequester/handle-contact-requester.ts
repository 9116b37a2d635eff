import type {RequesterDecision} from '@/api-clients/organizations'
import {isConflict} from '@/api-clients/refusal'
import {fetchRequesters} from '@/backend/contacts/fetch-requesters'
import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {ignoreError} from '@/core/async/do-nothing'
import {
  SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
  SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
  SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
  SYSTEM_MESSAGE_REQUESTER_REJECTED,
} from '@/core/settings/system-message-keys'
import {selectRequesters} from '@/state/requesters'
import {currentState, type Dispatch} from '@/state/store/store-access'

/** Sends the decision. Gives the banner that tells how it went, and whether there is nothing left to decide. */
export const handleContactRequester = async (dispatch: Dispatch, decision: RequesterDecision) => {
  const {requesterId, organizationId, accept} = decision
  try {
    await withOrganizationInvariant(handleOrganizationRequestingPatient(decision))
    const message = accept ? SYSTEM_MESSAGE_REQUESTER_CONFIRMED : SYSTEM_MESSAGE_REQUESTER_REJECTED
    return {message, isOver: true}
  } catch (error) {
    if (isViolatedInvariantError(error)) return {isOver: true}
    if (isConflict(error)) return {message: SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR, isOver: true}
    // A colleague may have been faster.
    await fetchRequesters(dispatch, organizationId).catch(ignoreError)
    const isWaiting = selectRequesters(currentState()).some(({id}) => id === requesterId)
    return {message: SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR, isOver: !isWaiting}
  }
}

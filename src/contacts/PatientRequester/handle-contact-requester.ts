import type {RequesterDecision} from '@/api-clients/organizations/RequestersApi'
import {isConflict, isNotFound} from '@/api-clients/refusal'
import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {
  SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
  SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
  SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
  SYSTEM_MESSAGE_REQUESTER_REJECTED,
} from '@/core/settings/system-message-keys'

/** Sends the answer. Gives the banner that tells how it went; fails while there is something left to decide. */
export const handleContactRequester = async (decision: RequesterDecision) => {
  try {
    await handleOrganizationRequestingPatient(decision)
    return decision.accept ? SYSTEM_MESSAGE_REQUESTER_CONFIRMED : SYSTEM_MESSAGE_REQUESTER_REJECTED
  } catch (error) {
    if (isConflict(error)) return SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR
    // A colleague was faster, and has said no.
    if (isNotFound(error)) return SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR
    throw error
  }
}

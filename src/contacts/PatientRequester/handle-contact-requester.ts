import {isConflict, isNotFound} from '@/api-clients/refusal'
import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {
  SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
  SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
  SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
  SYSTEM_MESSAGE_REQUESTER_REJECTED,
} from '@/core/settings/system-message-keys'

type Answer = Parameters<typeof handleOrganizationRequestingPatient>[0]

/** Sends the answer. Gives the banner that tells how it went, and whether there is nothing left to decide. */
export const handleContactRequester = async (answer: Answer) => {
  try {
    await withOrganizationInvariant(handleOrganizationRequestingPatient(answer))
    const message = answer.accept
      ? SYSTEM_MESSAGE_REQUESTER_CONFIRMED
      : SYSTEM_MESSAGE_REQUESTER_REJECTED
    return {message, isOver: true}
  } catch (error) {
    if (isViolatedInvariantError(error)) return {isOver: true}
    if (isConflict(error)) return {message: SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR, isOver: true}
    // A colleague was faster, and has said no.
    return {message: SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR, isOver: isNotFound(error)}
  }
}

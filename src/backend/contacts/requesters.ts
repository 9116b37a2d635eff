/*
 * Lists the requests of people who want to become patients, and sends the decision about one. A
 * decision that fails is checked against that list before it counts as failed, and `reportOutcome`
 * gets the result of the check.
 */
import {type RequesterDecision, RequestersApi} from '@/api-clients/organizations/RequestersApi'
import {isRefused} from '@/api-clients/refusal'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import {createClient} from '@/backend/http/create-client'

const requestersApi = createClient(RequestersApi, '/organizations')

export const {
  getRequesters: getOrganizationRequestingPatients,
  getRequest: getOrganizationRequestingPatient,
} = requestersApi

const isOpen = async ({organizationId, requesterId}: RequesterDecision) =>
  (await getOrganizationRequestingPatients({organizationId})).some(({id}) => id === requesterId)

/**
 * Resolves in spite of an error if the server has not refused and the request is gone from the
 * list. A list that cannot be read counts as still open, so the first error is thrown.
 */
const send = async (decision: RequesterDecision) => {
  const {acceptRequest, rejectRequest} = requestersApi
  try {
    await (decision.accept ? acceptRequest : rejectRequest)({decision})
  } catch (error) {
    // Perhaps only the server's answer is missing.
    if (isRefused(error) || (await isOpen(decision).catch(() => true))) throw error
  }
}

/** Answers somebody who asks to become a patient. */
export const handleOrganizationRequestingPatient = (decision: RequesterDecision) =>
  reportOutcome('REQUESTER_CONFIRMATION', send(decision), {accepted: `${decision.accept}`})

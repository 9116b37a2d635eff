import {type RequesterDecision, RequestersApi} from '@/api-clients/organizations'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'

const requestersApi = createClient(RequestersApi, '/organizations')

export const {
  getRequesters: getOrganizationRequestingPatients,
  getRequest: getOrganizationRequestingPatient,
} = requestersApi

export const handleOrganizationRequestingPatient = (decision: RequesterDecision) =>
  reportOutcome('REQUESTER_CONFIRMATION', requestersApi.handleRequest({decision}), {
    accepted: `${decision.accept}`,
  })

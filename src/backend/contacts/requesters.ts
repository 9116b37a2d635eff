import {type RequesterDecision, RequestersApi} from '@/api-clients/organizations/RequestersApi'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {getOrganizationIndividuals} from './individuals'

const requestersApi = createClient(RequestersApi, '/organizations')

export const {
  getRequesters: getOrganizationRequestingPatients,
  getRequest: getOrganizationRequestingPatient,
} = requestersApi

interface Answer extends RequesterDecision {
  /** Of the person who asks. */
  phoneNumber: string
}

const accept = ({phoneNumber, ...decision}: Answer) =>
  createOnceOld<unknown>({
    content: decision,
    async find() {
      const requesters = await getOrganizationRequestingPatients(decision)
      if (requesters.some(({id}) => id === decision.requesterId)) return
      const patients = await getOrganizationIndividuals(decision)
      return patients.find(patient => patient.phoneNumber === phoneNumber)
    },
    create: () => requestersApi.acceptRequest({decision}),
  })

const reject = ({phoneNumber, ...decision}: Answer) => requestersApi.rejectRequest({decision})

/** Answers somebody who asks to become a patient. */
export const handleOrganizationRequestingPatient = (answer: Answer) =>
  reportOutcome('REQUESTER_CONFIRMATION', answer.accept ? accept(answer) : reject(answer), {
    accepted: `${answer.accept}`,
  })

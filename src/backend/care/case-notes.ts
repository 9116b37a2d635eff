import {OrganizationIndividualCaseNotesApi} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {createOnce} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'

const caseNotesApi = createClient(OrganizationIndividualCaseNotesApi, '/organizations')

interface Patient {
  organizationId: string
  individualId: string
}

// The server wants the patient's id as the header, too.
const about = (patient: Patient) => ({...patient, dvUuid: patient.individualId})

/** What colleagues have noted on a patient, the newest first. */
export const getCaseNotesByUser = async (patient: Patient) =>
  (await caseNotesApi.getIndividualCaseNotesByOrganization(about(patient))).items

export const createCaseNote = (patient: Patient, content: string) =>
  createOnce<unknown>({
    content: {note: content, ...patient},
    find: async ({since}) =>
      (await getCaseNotesByUser(patient)).find(
        note => note.content === content && note.createdAt && note.createdAt > since,
      ),
    create: () =>
      caseNotesApi.createCaseNote({...about(patient), createCaseNoteRequest: {content}}),
  })

export const getCaseNote = (patient: Patient, caseNoteUuid: string) =>
  caseNotesApi.getCaseNote({...about(patient), caseNoteUuid})

export const deleteCaseNote = (patient: Patient, caseNoteUuid: string) =>
  caseNotesApi.deleteCaseNote({...about(patient), caseNoteUuid})

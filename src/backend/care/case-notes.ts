import {
  type CaseNote,
  OrganizationIndividualCaseNotesApi,
} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'
import {selectRepresentative} from '@/state/representative'
import {currentState} from '@/state/store/store-access'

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

type Watcher = (deletedId?: string) => void
const watchers = new Set<Watcher>()

/** Calls back when a note from here has been saved or deleted: its form may have been left before. */
export const watchOwnChanges = (watcher: Watcher) => {
  watchers.add(watcher)
  return () => {
    watchers.delete(watcher)
  }
}

const tellWatchers: Watcher = deletedId => {
  for (const watcher of watchers) watcher(deletedId)
}

/** Notes tell their author by name only. */
const isOwn = ({createdBy}: CaseNote) => {
  const {firstName, lastName} = selectRepresentative(currentState())
  return createdBy?.firstName === firstName && createdBy?.lastName === lastName
}

export const createCaseNote = async (patient: Patient, content: string, wish: Wish) => {
  await createOnce<string, unknown>(wish, {
    content,
    create: () =>
      caseNotesApi.createCaseNote({...about(patient), createCaseNoteRequest: {content}}),
    find: async tried =>
      (await getCaseNotesByUser(patient)).find(
        note =>
          isOwn(note) &&
          note.content === tried.content &&
          note.createdAt &&
          note.createdAt >= tried.since,
      ),
    remove: note => deleteCaseNote(patient, `${(note as CaseNote).caseNoteId}`),
  })
  tellWatchers()
}

export const getCaseNote = (patient: Patient, caseNoteUuid: string) =>
  caseNotesApi.getCaseNote({...about(patient), caseNoteUuid})

export const deleteCaseNote = async (patient: Patient, caseNoteUuid: string) => {
  await caseNotesApi.deleteCaseNote({...about(patient), caseNoteUuid})
  tellWatchers(caseNoteUuid)
}

/*
 * Calls the server for the patients of a workspace: lists, imports, adds, tags, assigns and
 * deactivates them. Most functions only shape the request and leave the store alone; deactivating
 * also takes the patient out of it. Adding goes through createOnce, which gets a way to create the
 * patient and a way to find one who was invited already.
 */
import {
  type IndividualRecord,
  type NewContact,
  OrganizationIndividualsApi,
} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {storeSaved} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
import {contactsRemove} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'

const individualsApi = createClient(OrganizationIndividualsApi, '/organizations')

export const {
  getIndividuals: getOrganizationIndividuals,
  importIndividuals,
  getImport,
} = individualsApi

/** Finds whoever was invited since, by this person or a colleague. */
export const findInvited = async (
  organizationId: string,
  since: Date,
  isMeant: (record: IndividualRecord) => boolean,
) =>
  (await getOrganizationIndividuals({organizationId})).find(
    record =>
      isMeant(record) && record.lastInviteSentAt && new Date(record.lastInviteSentAt) >= since,
  )

/** Adds a patient, and invites them. */
export const createOrganizationIndividual = (
  organizationId: string,
  individual: NewContact,
  wish: Wish,
) =>
  createOnce(wish, {
    content: individual,
    create: () =>
      reportOutcome('PATIENT_ADDED', individualsApi.createIndividual({organizationId, individual})),
    // A new patient has no id to look for yet, so the phone number has to do. The strings must be
    // equal: a number written with spaces doesn't match the same one without.
    find: ({content, since}) =>
      findInvited(organizationId, since, ({phoneNumber}) => phoneNumber === content.phoneNumber),
  })

/** Names one patient of a workspace. */
export interface Individual {
  organizationId: string
  individualId: string
}

/**
 * The ids say which patient is meant, and only the tags travel as changes.
 */
export const updateTags = ({tags, ...individual}: Individual & {tags: string[]}) =>
  individualsApi.updateTags({...individual, changes: {tags}})

/**
 * Split differently from updateTags: the workspace's id stays in the assignment, next to the
 * representatives.
 */
export const assignReps = ({individualId, ...assignment}: Individual & {assignedReps: string[]}) =>
  individualsApi.assignRepresentatives({individualId, assignment})

export const deactivate = async (dispatch: Dispatch, individual: Individual) => {
  // Comes first, so that a patient whom the server fails to deactivate stays in the store, and the
  // caller gets the error.
  await individualsApi.deactivateIndividual(individual)
  const {organizationId, individualId} = individual
  storeSaved(dispatch, {what: 'contacts', organizationId, action: contactsRemove(individualId)})
}

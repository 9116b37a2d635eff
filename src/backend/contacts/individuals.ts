import {
  type ImportedContact,
  type IndividualRecord,
  type NewContact,
  OrganizationIndividualsApi,
} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {storeSaved} from '@/backend/guards/load'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {contactsRemove} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'

const individualsApi = createClient(OrganizationIndividualsApi, '/organizations')

export const {getIndividuals: getOrganizationIndividuals, getImport} = individualsApi

/** Finds whoever was invited since, by this person or a colleague. */
export const findInvited = async (
  organizationId: string,
  since: Date,
  isMeant: (record: IndividualRecord) => boolean,
) =>
  (await getOrganizationIndividuals({organizationId})).find(
    record =>
      isMeant(record) && record.lastInviteSentAt && new Date(record.lastInviteSentAt) > since,
  )

/** Adds a patient, and invites them. */
export const createOrganizationIndividual = (organizationId: string, individual: NewContact) =>
  reportOutcome(
    'PATIENT_ADDED',
    createOnceOld({
      content: {organizationId, individual},
      find: ({since}) =>
        findInvited(
          organizationId,
          since,
          ({phoneNumber}) => phoneNumber === individual.phoneNumber,
        ),
      create: () => individualsApi.createIndividual({organizationId, individual}),
    }),
  )

/** Begins to add people from an address book. An earlier try whose answer was lost may have added them all. */
export const importIndividuals = (list: {organizationId: string; contacts: ImportedContact[]}) => {
  const numbers = list.contacts.map(({phoneNumber}) => phoneNumber).sort()
  return createOnceOld({
    content: {imported: numbers},
    async find() {
      const known = (await getOrganizationIndividuals(list)).map(({phoneNumber}) => phoneNumber)
      return numbers.every(number => known.includes(number)) ? {id: '', status: 'DONE'} : undefined
    },
    create: () => individualsApi.importIndividuals(list),
  })
}

/** Names one patient of a workspace. */
export interface Individual {
  organizationId: string
  individualId: string
}

export const updateTags = ({tags, ...individual}: Individual & {tags: string[]}) =>
  individualsApi.updateTags({...individual, changes: {tags}})

export const assignReps = ({individualId, ...assignment}: Individual & {assignedReps: string[]}) =>
  individualsApi.assignRepresentatives({individualId, assignment})

export const deactivate = async (dispatch: Dispatch, individual: Individual) => {
  await individualsApi.deactivateIndividual(individual)
  const {organizationId, individualId} = individual
  storeSaved(dispatch, {what: 'contacts', organizationId, action: contactsRemove(individualId)})
}

import {type NewContact, OrganizationIndividualsApi} from '@/api-clients/organizations'
import {outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {contactsRemove} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'

const individualsApi = createClient(OrganizationIndividualsApi, '/organizations')

export const {
  getIndividuals: getOrganizationIndividuals,
  importIndividuals,
  getImport,
} = individualsApi

export const createOrganizationIndividual = (organizationId: string, individual: NewContact) =>
  reportOutcome('PATIENT_ADDED', individualsApi.createIndividual({organizationId, individual}))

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
  await withOrganizationInvariant(individualsApi.deactivateIndividual(individual))
  outdateAnswers('contacts')
  dispatch(contactsRemove(individual.individualId))
}

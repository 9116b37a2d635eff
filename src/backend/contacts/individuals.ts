import {outdateAnswers} from '@/backend/guards/answer-order'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {
  baseUrl,
  deleteRequest,
  getRequest,
  joinPath,
  options,
  patchRequest,
  postRequest,
} from '@/backend/http'
import {noOps} from '@/core/async/do-nothing'
import {contactsRemove} from '@/state/contacts'
import type {IndividualRecord, NewContact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'

const individualsUrl = (organizationId: string, ...path: string[]) =>
  joinPath(baseUrl, 'organizations', organizationId, 'individuals', ...path)

export const getOrganizationIndividuals = (organizationId: string) =>
  getRequest<IndividualRecord[]>(individualsUrl(organizationId), undefined, options)

export const createOrganizationIndividual = (organizationId: string, individual: NewContact) =>
  postRequest<IndividualRecord>(individualsUrl(organizationId), individual, {
    ...options,
    metrics: {event: 'PATIENT_ADDED', userId: null, properties: {}},
  })

/** Names one patient of a workspace. */
export interface Individual {
  organizationId: string
  individualId: string
}

export const updateTags = ({organizationId, individualId, tags}: Individual & {tags: string[]}) =>
  patchRequest<IndividualRecord>(individualsUrl(organizationId, individualId), {tags}, options)

/** Replaces the representatives who look after the patient. */
export const assignReps = ({
  organizationId,
  individualId,
  assignedReps,
}: Individual & {assignedReps: string[]}) =>
  postRequest(
    joinPath(baseUrl, 'organizations', 'individuals', individualId, 'representatives'),
    {organizationId, assignedReps},
    options,
  )

export const deactivate = async (
  dispatch: Dispatch,
  {organizationId, individualId}: Individual,
) => {
  const url = individualsUrl(organizationId, individualId, '_deactivate')
  await withOrganizationInvariant(deleteRequest(url, undefined, options))
  outdateAnswers('contacts')
  dispatch(contactsRemove(individualId))
}

export type ImportedContact = Pick<
  NewContact,
  'firstName' | 'lastName' | 'phoneNumber' | 'invited' | 'sendWelcomeSms'
>

/** The server works on it until the status is "DONE". */
interface ContactsImport {
  id: string
  status: string
}

export const importContacts = (organizationId: string, contacts: ImportedContact[]) =>
  postRequest<ContactsImport>(individualsUrl(organizationId, 'import'), contacts, options)

export const getImportStatus = ({
  organizationId,
  importId,
}: {
  organizationId: string
  importId: string
}) =>
  getRequest<Pick<ContactsImport, 'status'> & {importedNum: number}>(
    individualsUrl(organizationId, 'import', importId),
    undefined,
    // As it is, a failure tells by its class whether asking again can help.
    {...options, onError: noOps},
  )

/*
 * Sends the requests about a workspace's patients: listing, adding, tagging, assigning,
 * deactivating and importing them. All go out with the shared `options`, so they carry the
 * session's token, are repeated once after a 403, and may fail with the server's reason as a text
 * instead of an Error. Only `deactivate` touches the store; the others just hand back the answer.
 */
import {withOrganizationInvariant} from '@/core/invariants'
import {logger} from '@/core/logger'
import {contactsRemove} from '@/state/contacts'
import type {IndividualRecord, NewContact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store-access'
import {
  baseUrl,
  deleteRequest,
  getRequest,
  joinPath,
  options,
  patchRequest,
  postRequest,
} from './http'

/**
 * Empty parts are dropped, so an empty id would give the address of something else.
 */
const organizationsUrl = (...path: string[]) => joinPath(baseUrl, 'organizations', ...path)

export const getOrganizationIndividuals = (organizationId: string): Promise<IndividualRecord[]> =>
  getRequest(organizationsUrl(organizationId, 'individuals'), undefined, options)

/**
 * A `userId` of null asks for a report without checking that the same person is still signed in;
 * leaving it out would mean no report. The event goes out as PATIENT_ADDED_MOBILE_SUCCESS or
 * PATIENT_ADDED_MOBILE_ERROR.
 */
export const createOrganizationIndividual = (
  organizationId: string,
  individual: NewContact,
): Promise<IndividualRecord> =>
  postRequest(organizationsUrl(organizationId, 'individuals'), individual, {
    ...options,
    metrics: {event: 'PATIENT_ADDED', userId: null, properties: {}},
  })

export const updateTags = (
  tags: string[],
  organizationId: string,
  individualId: string,
): Promise<IndividualRecord> =>
  patchRequest(organizationsUrl(organizationId, 'individuals', individualId), {tags}, options)

/** Replaces the representatives who look after the patient. */
export const assignReps = (organizationId: string, individualId: string, assignedReps: string[]) =>
  postRequest(
    organizationsUrl('individuals', individualId, 'representatives'),
    {organizationId, assignedReps},
    options,
  )

/**
 * The contact leaves the store only after the server has agreed; on a failure it stays and the
 * caller gets the error. A 404 counts as success for a DELETE, so a repeated call still clears the
 * contact.
 */
export const deactivate = async (
  dispatch: Dispatch,
  organizationId: string,
  individualId: string,
) => {
  const url = organizationsUrl(organizationId, 'individuals', individualId, '_deactivate')
  try {
    await withOrganizationInvariant(deleteRequest(url, undefined, options))
    dispatch(contactsRemove(individualId))
  } catch (error) {
    logger.info(`Failed to remove user ${error}.`)
    throw error
  }
}

export type ImportedContact = Pick<
  NewContact,
  'firstName' | 'lastName' | 'phoneNumber' | 'invited' | 'sendWelcomeSms'
>

/** The server works on it until the status is "DONE". */
interface ContactsImport {
  status: string
}

export const importContacts = (
  organizationId: string,
  contacts: ImportedContact[],
): Promise<ContactsImport & {id: string}> =>
  postRequest(organizationsUrl(organizationId, 'individuals/import'), contacts, options)

/**
 * Takes the id that `importContacts` gave back. It asks once; repeating it until "DONE" is up to
 * the caller.
 */
export const getImportStatus = (
  organizationId: string,
  importId: string,
): Promise<ContactsImport & {importedNum: number}> =>
  getRequest(organizationsUrl(organizationId, 'individuals/import', importId), undefined, options)

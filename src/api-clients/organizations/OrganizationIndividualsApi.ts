/*
 * Declares the calls on the patients of a workspace: listing, adding, tagging, assigning,
 * deactivating and importing them. An import takes two calls, as importIndividuals answers with an
 * id that getImport then takes as importId to follow the status.
 */
import {listOf, model, number, plain, text} from '../codec'
import {createApi, inBody, operation} from '../operation'

/** A patient as the workspace's list has them. */
export interface IndividualRecord {
  id: string
  firstName?: string
  lastName?: string
  nin?: string
  phoneNumber?: string
  email?: string
  tags?: string[]
  signedIn?: boolean
  invited?: boolean
  lastInviteSentAt?: string
  zuvoTeam?: boolean
}
/**
 * plain takes only a type here, so the interface above is the single description of a record.
 */
const IndividualRecord = plain<IndividualRecord>()

/**
 * Unlike in IndividualRecord, nothing is optional: a caller without tags passes an empty list.
 */
export interface NewContact {
  phoneNumber: string
  nin: string
  firstName: string
  lastName: string
  tags: string[]
  invited: boolean
  sendWelcomeSms: boolean
}

/**
 * Leaves out nin and tags, so an imported contact can't bring them along.
 */
export type ImportedContact = Pick<
  NewContact,
  'firstName' | 'lastName' | 'phoneNumber' | 'invited' | 'sendWelcomeSms'
>

/** The server works on an import until its status is "DONE". */
const importStatus = {status: text}

/**
 * The path for assigning representatives doesn't name the workspace, so organizationId goes into
 * the body there. Both import answers spread importStatus, which lets the same check for "DONE"
 * serve the first answer and the later ones.
 */
export class OrganizationIndividualsApi extends createApi({
  getIndividuals: operation('GET /{organizationId}/individuals', {}, listOf(IndividualRecord)),
  createIndividual: operation(
    'POST /{organizationId}/individuals',
    {individual: inBody(plain<NewContact>())},
    IndividualRecord,
  ),
  updateTags: operation(
    'PATCH /{organizationId}/individuals/{individualId}',
    {changes: inBody(model({tags: listOf(text)}))},
    IndividualRecord,
  ),
  /** Replaces the representatives who look after the patient. */
  assignRepresentatives: operation('POST /individuals/{individualId}/representatives', {
    assignment: inBody(model({organizationId: text, assignedReps: listOf(text)})),
  }),
  deactivateIndividual: operation(
    'DELETE /{organizationId}/individuals/{individualId}/_deactivate',
    {},
  ),
  importIndividuals: operation(
    'POST /{organizationId}/individuals/import',
    {contacts: inBody(listOf(plain<ImportedContact>()))},
    model({id: text, ...importStatus}),
  ),
  getImport: operation(
    'GET /{organizationId}/individuals/import/{importId}',
    {},
    model({importedNum: number, ...importStatus}),
  ),
}) {}

/*
 * Declares the calls that create, read, change and delete the case notes an organization keeps on
 * an individual. The paths nest the note under both, so every call needs the two ids as well as
 * the dvUuid header. Creating and patching declare no answer, so whoever needs the stored note
 * reads it afterwards.
 */
import {dateTime, listOf, model, optional, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, operation} from '../operation'

export const Author = model({firstName: optional(text), lastName: optional(text)})
export type Author = ValueOf<typeof Author>

/**
 * Both authors and both times are optional, so a reader has to cope with a note that lacks them.
 */
export const CaseNote = model({
  caseNoteId: optional(text),
  content: optional(text),
  createdAt: optional(dateTime),
  createdBy: optional(Author),
  updatedAt: optional(dateTime),
  updatedBy: optional(Author),
  ...untouched('version'),
})
export type CaseNote = ValueOf<typeof CaseNote>

const IndividualCaseNotesResponseDto = model({
  items: listOf(CaseNote),
  ...untouched('totalElements', 'totalPages'),
})
const CreateCaseNoteRequest = model({content: optional(text)})
/**
 * Names version as CaseNote does, so an update can carry the version that was read with the note.
 */
const UpdateNoteRequest = model({content: optional(text), ...untouched('version')})

export class OrganizationIndividualCaseNotesApi extends createApi({
  createCaseNote: operation('POST /{organizationId}/individuals/{individualId}/case-notes', {
    dvUuid: inHeader,
    createCaseNoteRequest: inBody(CreateCaseNoteRequest),
  }),
  deleteCaseNote: operation(
    'DELETE /{organizationId}/individuals/{individualId}/case-notes/{caseNoteUuid}',
    {dvUuid: inHeader},
  ),
  getCaseNote: operation(
    'GET /{organizationId}/individuals/{individualId}/case-notes/{caseNoteUuid}',
    {dvUuid: inHeader},
    CaseNote,
  ),
  getIndividualCaseNotesByOrganization: operation(
    'GET /{organizationId}/individuals/{individualId}/case-notes',
    {dvUuid: inHeader},
    IndividualCaseNotesResponseDto,
  ),
  patchCaseNote: operation(
    'PATCH /{organizationId}/individuals/{individualId}/case-notes/{caseNoteUuid}',
    {dvUuid: inHeader, updateNoteRequest: inBody(UpdateNoteRequest)},
  ),
}) {}

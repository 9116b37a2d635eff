/*
 * Declares the calls that make invitation web pages for one patient or several guests, and the one
 * that sends a patient an invitation. The request models grow out of one shared set of fields, and
 * each pair of calls shares its parameters. What differs between the calls of a pair is the path.
 */
import {dateTime, listOf, model, number, optional, plain, text, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, operation} from '../operation'

export type PatientInvitationTypeEnum = 'REGULAR' | 'APPOINTMENT'

export const GuestInvitation = model({
  firstName: optional(text),
  lastName: optional(text),
  individualUuid: optional(text),
  phoneNumber: optional(text),
})
export type GuestInvitation = ValueOf<typeof GuestInvitation>

/**
 * Spread into the request for guests too, so a field added here appears in both. The appointment
 * fields stay optional even for 'APPOINTMENT': the type doesn't link them to inviteType.
 */
const invitation = {
  inviteType: plain<PatientInvitationTypeEnum>(),
  appointmentTitle: optional(text),
  appointmentStartDateTime: optional(dateTime),
  appointmentExpectedDurationMinutes: optional(number),
  inviteMessage: text,
  phoneNumber: optional(text),
}
export const CreatePatientInviteWebPageRequest = model(invitation)
export type CreatePatientInviteWebPageRequest = ValueOf<typeof CreatePatientInviteWebPageRequest>

export const CreateMultiPatientInviteWebPageRequest = model({
  ...invitation,
  guests: optional(listOf(GuestInvitation)),
})
export type CreateMultiPatientInviteWebPageRequest = ValueOf<
  typeof CreateMultiPatientInviteWebPageRequest
>

/**
 * The address may be missing here, unlike in the answer for several guests, so check it before
 * opening or sharing it.
 */
const CreatePatientInviteWebPageResponse = model({patientInviteWebPageUrl: optional(text)})
const CreateMultiPatientInviteWebPageResponse = model({multiPatientInviteWebPageUrl: text})

/**
 * Serves a path with individualId and one without. In the latter, phoneNumber in the body is the
 * only field left that can point to the patient, although the type lets it be omitted.
 */
const forOnePatient = {
  dvUuid: inHeader,
  createPatientInviteWebPageRequest: inBody(CreatePatientInviteWebPageRequest),
}
const forGuests = {
  dvUuid: inHeader,
  createMultiPatientInviteWebPageRequest: inBody(CreateMultiPatientInviteWebPageRequest),
}

export class OrganizationIndividualInvitationApi extends createApi({
  createMultiPatientsInviteWebPage: operation(
    'POST /{organizationId}/individuals/invitation-web-page',
    forGuests,
    CreateMultiPatientInviteWebPageResponse,
  ),
  createMultiPatientsInviteWebPageByPhone: operation(
    'POST /{organizationId}/individuals/invitation-web-page-phones',
    forGuests,
    CreateMultiPatientInviteWebPageResponse,
  ),
  createPatientInviteWebPage: operation(
    'POST /{organizationId}/individuals/{individualId}/invitation-web-page',
    forOnePatient,
    CreatePatientInviteWebPageResponse,
  ),
  createPatientInviteWebPageByPhone: operation(
    'POST /{organizationId}/individuals/invitation-web-page-by-phone',
    forOnePatient,
    CreatePatientInviteWebPageResponse,
  ),
  sendPatientInvite: operation(
    'POST /{organizationId}/individuals/{individualId}/send-patient-invitation',
    {dvUuid: inHeader},
  ),
}) {}

/*
 * Declares the steps by which a representative is invited and joins: one call invites a phone
 * number, another finds the invitations for a number, and the last sends the activation code. The
 * organizationId and invitationId of a found invitation fill the path of that last call.
 */
import {listOf, model, optional, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, operation} from '../operation'

/** Invites a representative into a workspace. */
export const OrgRepInvitationResponseDTO = model({
  invitationId: text,
  firstName: optional(text),
  lastName: optional(text),
  phoneNumber: text,
  organizationId: text,
  inviterId: text,
  organizationName: optional(text),
  department: optional(text),
  ...untouched('status'),
})
export type OrgRepInvitationResponseDTO = ValueOf<typeof OrgRepInvitationResponseDTO>

/**
 * getInvitations reads, yet is a POST: the phone number goes in the body and so stays out of the
 * URL.
 */
export class OrganizationInvitationApi extends createApi({
  inviteRepresentative: operation('POST /{organizationId}/orgRepInvitations', {
    invitation: inBody(model({phoneNumber: text, inviterId: text})),
  }),
  getInvitations: operation(
    'POST /orgRepInvitations',
    {invited: inBody(model({phoneNumber: text}))},
    model({invitations: listOf(OrgRepInvitationResponseDTO)}),
  ),
  /** Joins the workspace. */
  sendActivationCode: operation('POST /{organizationId}/orgRepInvitations/{invitationId}', {
    code: inBody(model({activationCode: text})),
  }),
}) {}

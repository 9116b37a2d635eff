import {OrganizationInvitationApi} from '@/api-clients/organizations'
import {errorCodeOf} from '@/api-clients/refusal'
import {load} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
import {reportOutcome} from '@/backend/http/report-outcome'
import {invitationsFailure, invitationsSuccess} from '@/state/invitations'
import type {Dispatch} from '@/state/store/store-access'

// Representatives are invited into a workspace, and join it with the code that they were sent.

const invitationApi = createClient(OrganizationInvitationApi, '/organizations')

export const inviteRepresentative = ({
  organizationId,
  ...invitation
}: {
  organizationId: string
  phoneNumber: string
  inviterId: string
}) =>
  reportOutcome('ORG_REP_INVITED', invitationApi.inviteRepresentative({organizationId, invitation}))

export const sendActivationCodeForInvitation = ({
  activationCode,
  ...invitation
}: {
  organizationId: string
  invitationId: string
  activationCode: string
}) => invitationApi.sendActivationCode({...invitation, code: {activationCode}})

/** Loads the workspaces that wait for the signed-in representative. */
export const fetchInvitations = (dispatch: Dispatch, phoneNumber: string) =>
  load(dispatch, {
    what: 'invitations',
    isPersonal: true,
    ask: async () => (await invitationApi.getInvitations({invited: {phoneNumber}})).invitations,
    store: invitationsSuccess,
    fail: invitationsFailure,
  })

const messages: Record<string, string> = {
  ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH: 'LOGIN_ACTIVATION_FORM_INCORRECT_ERROR',
  ORG_REP_INVITATION_EXPIRED: 'LOGIN_ACTIVATION_EXPIRED_ERROR',
}

/** The translation key that tells why a code was refused. */
export const processInvitationsError = (failure: unknown) =>
  messages[errorCodeOf(failure) ?? ''] ?? 'GENERIC_ERROR_TRY_AGAIN'

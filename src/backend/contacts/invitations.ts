import {OrganizationInvitationApi} from '@/api-clients/organizations/OrganizationInvitationApi'
import {errorCodeOf, isNotFound, isRefused} from '@/api-clients/refusal'
import {reportOutcome} from '@/backend/analytics/report-outcome'
import {load} from '@/backend/guards/load'
import {createClient} from '@/backend/http/create-client'
import type {TextKey} from '@/core/translate'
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

const getInvitations = async (phoneNumber: string) =>
  (await invitationApi.getInvitations({invited: {phoneNumber}})).invitations

interface Joining {
  organizationId: string
  invitationId: string
  /** That was invited. */
  phoneNumber: string
  activationCode: string
}

/** Those whose code may have been accepted: the answer was lost. */
const unanswered = new Set<string>()

/** Joins the workspace. */
export const sendActivationCodeForInvitation = async ({
  organizationId,
  invitationId,
  phoneNumber,
  activationCode,
}: Joining): Promise<void> => {
  const code = {activationCode}
  try {
    await invitationApi.sendActivationCode({organizationId, invitationId, code})
  } catch (error) {
    if (!isRefused(error)) unanswered.add(invitationId)
    else if (!isNotFound(error)) throw error
    const invitations = await getInvitations(phoneNumber).catch(() => undefined)
    const open = invitations?.find(invitation => invitation.organizationId === organizationId)
    // The workspace has invited anew meanwhile, which ends the earlier invitation. So does a code that was accepted.
    if (open && open.invitationId !== invitationId) {
      return sendActivationCodeForInvitation({...open, activationCode})
    }
    if (!invitations || open || !unanswered.has(invitationId)) throw error
  }
}

/** Loads the workspaces that wait for the signed-in representative. */
export const fetchInvitations = (dispatch: Dispatch, phoneNumber: string) =>
  load(dispatch, {
    what: 'invitations',
    isPersonal: true,
    ask: () => getInvitations(phoneNumber),
    store: invitationsSuccess,
    fail: invitationsFailure,
  })

const messages: Record<string, TextKey> = {
  ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH: 'LOGIN_ACTIVATION_FORM_INCORRECT_ERROR',
  ORG_REP_INVITATION_EXPIRED: 'LOGIN_ACTIVATION_EXPIRED_ERROR',
}

/** The text that tells why a code was refused. */
export const processInvitationsError = (failure: unknown) =>
  messages[errorCodeOf(failure) ?? ''] ?? 'GENERIC_ERROR_TRY_AGAIN'

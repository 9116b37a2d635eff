import type {OrgRepInvitationResponseDTO} from '@/api-clients/organizations'
import {load} from '@/backend/guards/load'
import {baseUrl, joinPath, options, postRequest} from '@/backend/http'
import {ErrorCode} from '@/state/error'
import {invitationsFailure, invitationsSuccess} from '@/state/invitations'
import type {Dispatch} from '@/state/store/store-access'

// Representatives are invited into a workspace, and join it with the code that they were sent.

export const inviteRepresentative = ({
  organizationId,
  phoneNumber,
  inviterId,
}: {
  organizationId: string
  phoneNumber: string
  inviterId: string
}) =>
  postRequest(
    joinPath(baseUrl, 'organizations', organizationId, 'orgRepInvitations'),
    {phoneNumber, inviterId},
    {...options, metrics: {event: 'ORG_REP_INVITED', userId: inviterId, properties: {}}},
  )

export const sendActivationCodeForInvitation = ({
  organizationId,
  invitationId,
  activationCode,
}: {
  organizationId: string
  invitationId: string
  activationCode: string
}) =>
  postRequest(
    joinPath(baseUrl, 'organizations', organizationId, 'orgRepInvitations', invitationId),
    {activationCode},
    options,
  )

const getInvitations = async (phoneNumber: string) => {
  const url = joinPath(baseUrl, 'organizations', 'orgRepInvitations')
  const answer = await postRequest<{invitations: OrgRepInvitationResponseDTO[]}>(
    url,
    {phoneNumber},
    options,
  )
  return answer.invitations
}

/** Loads the workspaces that wait for the signed-in representative. */
export const fetchInvitations = (dispatch: Dispatch, phoneNumber: string) =>
  load(dispatch, {
    what: 'invitations',
    isPersonal: true,
    ask: () => getInvitations(phoneNumber),
    store: invitationsSuccess,
    fail: invitationsFailure,
    errorCode: ErrorCode.FailedToFetchInvitesOrgRep,
  })

const messages: Record<string, string> = {
  ORG_REP_INVITATION_ACTIVATION_CODE_MISMATCH: 'LOGIN_ACTIVATION_FORM_INCORRECT_ERROR',
  ORG_REP_INVITATION_EXPIRED: 'LOGIN_ACTIVATION_EXPIRED_ERROR',
}

/** The translation key that tells why a code was refused. */
export const processInvitationsError = (failure: unknown) => {
  try {
    const {errorCode} = JSON.parse(failure as string).apierror
    return messages[errorCode] ?? 'GENERIC_ERROR_TRY_AGAIN'
  } catch {
    return 'GENERIC_ERROR_TRY_AGAIN'
  }
}

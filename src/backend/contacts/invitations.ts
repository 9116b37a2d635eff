import type {OrgRepInvitationResponseDTO} from '@/api-clients/organizations'
import {isViolatedInvariantError, withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {baseUrl, joinPath, options, postRequest} from '@/backend/http'
import {logger} from '@/core/logger'
import {ErrorCode, updateError} from '@/state/error'
import {invitationsFailure, invitationsSuccess} from '@/state/invitations'
import type {Dispatch} from '@/state/store/store-access'

// Representatives are invited into a workspace, and join it with the code that they were sent.

export const inviteRepresentative = (
  organizationId: string,
  phoneNumber: string,
  inviterId: string,
) =>
  postRequest(
    joinPath(baseUrl, 'organizations', organizationId, 'orgRepInvitations'),
    {phoneNumber, inviterId},
    {...options, metrics: {event: 'ORG_REP_INVITED', userId: inviterId, properties: {}}},
  )

export const sendActivationCodeForInvitation = (
  organizationId: string,
  invitationId: string,
  activationCode: string,
) =>
  postRequest(
    joinPath(baseUrl, 'organizations', organizationId, 'orgRepInvitations', invitationId),
    {activationCode},
    options,
  )

const getInvitations = (phoneNumber: string) =>
  postRequest<{invitations: OrgRepInvitationResponseDTO[]}>(
    joinPath(baseUrl, 'organizations', 'orgRepInvitations'),
    {phoneNumber},
    options,
  )

/** Loads the workspaces that wait for the signed-in representative. Gives nothing when somebody else signed in. */
export const fetchInvitations = async (dispatch: Dispatch, phoneNumber: string) => {
  try {
    const {invitations} = await withLoggedInStateInvariant(getInvitations(phoneNumber))
    dispatch(invitationsSuccess(invitations))
    return invitations
  } catch (error) {
    if (isViolatedInvariantError(error)) return
    logger.info(`Failed to fetch invitations: ${error}.`)
    dispatch(invitationsFailure(error))
    dispatch(updateError(ErrorCode.FailedToFetchInvitesOrgRep))
    throw error
  }
}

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

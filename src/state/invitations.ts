import type {OrgRepInvitationResponseDTO as Invitation} from '@/api-clients/organizations/OrganizationInvitationApi'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type Invitations = Loadable<{data: Invitation[]}, {errorDetails: unknown}>

const initial = {status: 'uninitialized'} as Invitations

/** What asks the signed-in representative to join further workspaces. */
export const invitationsReducer = createReducer(initial, {
  INVITATIONS_SUCCESS: (_, {data}: {data: Invitation[]}): Invitations => ({
    status: 'ok',
    data,
  }),
  INVITATIONS_FAILURE: (_, {error}: {error: unknown}): Invitations => ({
    status: 'error',
    errorDetails: error,
  }),
})

export const invitationsSuccess = (data: Invitation[]) => ({
  type: 'INVITATIONS_SUCCESS',
  payload: {data},
})
export const invitationsFailure = (error: unknown) => ({
  type: 'INVITATIONS_FAILURE',
  payload: {error},
})

const none: Invitation[] = []

export const selectInvitations = ({invitations}: RootState) =>
  invitations.status === 'ok' ? invitations.data : none

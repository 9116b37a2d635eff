import {selectInvitations} from '@/state/invitations'
import {selectOrganizationUuid, selectUserInfo} from '@/state/login-state'
import {selectOrganizationUnreadMap} from '@/state/organization-unread-count'
import type {RootState} from '@/state/store/root-reducer'

/** What waits in the other workspaces. */
export const selectUnreadElsewhere = (state: RootState) => {
  const current = selectOrganizationUuid(state)
  return Object.entries(selectOrganizationUnreadMap(state)).reduce(
    (sum, [uuid, {total}]) => (uuid === current ? sum : sum + total),
    0,
  )
}

/** Whether something in the side menu waits for the person: elsewhere unread, an invitation, an unfinished profile. */
export const selectHasNews = (state: RootState) => {
  const {organizationRepresentativeUuid, email, firstName, lastName} = selectUserInfo(state) ?? {}
  return (
    selectUnreadElsewhere(state) > 0 ||
    selectInvitations(state).length > 0 ||
    Boolean(organizationRepresentativeUuid && (!email || !(firstName || lastName)))
  )
}

import {selectInvitations} from '@/state/invitations'
import {selectOrganizationUuid, selectUserInfo} from '@/state/login-state'
import {selectOrganizationUnreadMap} from '@/state/organization-unread-count'
import type {RootState} from '@/state/store/root-reducer'

/** Whether something in the side menu waits for the person: elsewhere unread, an invitation, an unfinished profile. */
export const selectHasNews = (state: RootState) => {
  const current = selectOrganizationUuid(state)
  const {organizationRepresentativeUuid, email, firstName, lastName} = selectUserInfo(state) ?? {}
  return (
    Object.entries(selectOrganizationUnreadMap(state)).some(
      ([uuid, {total}]) => uuid !== current && total !== 0,
    ) ||
    selectInvitations(state).length > 0 ||
    Boolean(organizationRepresentativeUuid && (!email || !(firstName || lastName)))
  )
}

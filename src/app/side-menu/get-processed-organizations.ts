/*
 * Turns workspaces and invitations from the store into rows that the side menu can draw and press,
 * and narrows them by a search text. Each row carries its own press handler, built from the
 * callbacks passed in, so nothing here touches the store or navigation. Filtering is a separate
 * step on the finished rows and therefore searches the names as shown.
 */
import {noOps} from '@/core/async/do-nothing'
import {SIDE_MENU_FILTER_THRESHOLD} from '@/core/settings/constants'
import {formatOrganizationName} from '@/core/text/organization-name'
import type {Translate} from '@/core/translate'
import type {selectInvitations} from '@/state/invitations'
import type {UnreadCounts} from '@/state/organization-unread-count'
import type {LightWeightOrganization} from '@/state/organizations'

interface Row {
  id: string
  name: string
  handlePress: () => void
}
interface WorkspaceRow extends Row {
  activated: true
  logo?: string
  current: boolean
  unreadMessage: number
}
interface InvitationRow extends Row {
  activated: false
}
/**
 * `activated` tells the two apart: check it before reading `current`, `logo` or `unreadMessage`.
 */
export type SideMenuRow = WorkspaceRow | InvitationRow

interface Input {
  organizations: LightWeightOrganization[]
  currentUuid?: string
  unreadMap: Record<string, UnreadCounts>
  invitations: ReturnType<typeof selectInvitations>
  isIndividual: boolean
  translate: Translate
  switchTo: (organization: {uuid: string; name: string}) => void
  activateOrg: (invitationId: string) => void
}

const byName = (a: Row, b: Row) => a.name.localeCompare(b.name)

/** What the side menu lists: the person's workspaces, then those that a representative is invited to. */
export const getProcessedOrganizations = ({
  organizations,
  currentUuid = '',
  unreadMap,
  invitations,
  isIndividual,
  translate,
  switchTo,
  activateOrg,
}: Input): SideMenuRow[] => {
  const workspaces = organizations.map(({id, name: givenName, logo}): WorkspaceRow => {
    // Named before sorting, so that a translated name takes its place by what the person reads.
    const name = formatOrganizationName(givenName, translate)
    // The same id finds the unread count and is passed to switchTo as uuid.
    const current = id === currentUuid
    return {
      id,
      name,
      logo,
      current,
      activated: true,
      unreadMessage: unreadMap[id]?.total ?? 0,
      handlePress: current ? noOps : () => switchTo({uuid: id, name}),
    }
  })
  // `sort` changes the array in place, which is fine here: `map` has just made it, and the list
  // passed in keeps its order.
  if (isIndividual) return workspaces.sort(byName)

  const invited = invitations.map(
    ({invitationId, organizationName}): InvitationRow => ({
      id: invitationId,
      name: organizationName ?? '',
      activated: false,
      handlePress: () => activateOrg(invitationId),
    }),
  )
  // Sorted separately, so an invitation to Ahorn still comes after a workspace called Zen.
  return [...workspaces.sort(byName), ...invited.sort(byName)]
}

/** A short list is read faster than searched. */
export const isFilterable = (rows: SideMenuRow[]) => rows.length >= SIDE_MENU_FILTER_THRESHOLD

export const filterRows = (rows: SideMenuRow[], filter: string) => {
  // Below the threshold the text is ignored, since a list that shrinks while a search is on would
  // otherwise stay narrowed with no field to clear it.
  if (!isFilterable(rows)) return rows
  const wanted = filter.trim().toLowerCase()
  // A blank text is trimmed to nothing, which every name includes, so all rows remain.
  return rows.filter(({name}) => name.toLowerCase().includes(wanted))
}

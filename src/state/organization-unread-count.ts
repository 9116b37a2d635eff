/*
 * Keeps unread counts by workspace id. An update replaces the whole map, so a workspace missing
 * from the new one loses its former counts. The stored map may have gaps; both exported selectors
 * fill them with zeros as they read.
 */
import {createSelector} from 'reselect'
import {selectOrganizationsUuids, selectOrganizationUuid} from './login-state'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export interface UnreadCounts {
  total: number
  messages: number
  requests: number
}

type UnreadMap = Record<string, UnreadCounts>

/**
 * One shared object, so that a selector asked again about a workspace without counts returns the
 * same reference, which compares as unchanged.
 */
const nothingUnread: UnreadCounts = {total: 0, messages: 0, requests: 0}

export const organizationUnreadCountReducer = createReducer(
  {unreadMap: {} as UnreadMap},
  {UPDATE_ORGANIZATION_UNREAD_COUNT: (_, {unreadMap}: {unreadMap: UnreadMap}) => ({unreadMap})},
)

export const updateOrganizationUnreadMap = (unreadMap: UnreadMap) => ({
  type: 'UPDATE_ORGANIZATION_UNREAD_COUNT',
  payload: {unreadMap},
})

const selectUnreadMap = (state: RootState) => state.organizationUnreadCount.unreadMap

/** The counts of each workspace of the session, in its order. */
export const selectOrganizationUnreadMap = createSelector(
  selectOrganizationsUuids,
  selectUnreadMap,
  (uuids, unreadMap): UnreadMap =>
    Object.fromEntries(uuids.map(uuid => [uuid, unreadMap[uuid] ?? nothingUnread])),
)

export const selectCurrentOrganizationUnread = (state: RootState) =>
  selectUnreadMap(state)[selectOrganizationUuid(state) ?? ''] ?? nothingUnread

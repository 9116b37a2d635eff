/*
 * Gathers the side menu's state and actions for SideMenu. Store data becomes rows, which are then
 * filtered by the text typed; opening the drawer starts a reload, and the end of a workspace's
 * loading closes it. Invitations are also polled, independently of the drawer.
 */
import {type DrawerContentComponentProps, useDrawerStatus} from '@react-navigation/drawer'
import {useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {getSettingsCount} from '@/app/get-settings-count'
import {fetchInvitations} from '@/backend/contacts/invitations'
import {leave} from '@/backend/session/logout'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {PARAMETER_INVITATION, POLLING_INTERVAL_INVITATIONS} from '@/core/settings/constants'
import {useTranslate} from '@/core/translate'
import {LOGIN_ENTER_WORKSPACE_CODE, REPRESENTATIVES_MORE} from '@/navigation/route-names'
import {selectInvitations} from '@/state/invitations'
import {
  selectOrganizationUuid,
  selectPhoneNumber,
  selectRole,
  selectUserInfo,
} from '@/state/login-state'
import {selectOrganizationUnreadMap} from '@/state/organization-unread-count'
import {selectOrganizations} from '@/state/organizations'
import type {Dispatch} from '@/state/store/store-access'
import {selectWorkspaceLoading} from '@/state/workspace'
import {filterRows, getProcessedOrganizations, isFilterable} from './get-processed-organizations'
import {asyncFetchOrgData} from './refresh-workspace-data'
import {useSwitchWorkspace} from './useSwitchWorkspace'

export function useSideMenu(navigation: DrawerContentComponentProps['navigation']) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const isOpen = useDrawerStatus() === 'open'
  const isIndividual = useSelector(selectRole) === 'ORGANIZATION_INDIVIDUAL'
  const phoneNumber = useSelector(selectPhoneNumber)
  const loading = useSelector(selectWorkspaceLoading)
  const [filter, setFilter] = useState('')
  const organizationId = useSelector(selectOrganizationUuid)
  const {switchTo, hasFailed} = useSwitchWorkspace(navigation)

  // Built from all workspaces and invitations on each render; the filter is applied only on
  // return. After a failed switch no workspace is passed as current, so the row pressed gets a
  // working handler again instead of one that does nothing.
  const rows = getProcessedOrganizations({
    organizations: useSelector(selectOrganizations),
    // One that could not be loaded can be pressed again.
    currentUuid: hasFailed ? undefined : organizationId,
    unreadMap: useSelector(selectOrganizationUnreadMap),
    invitations: useSelector(selectInvitations),
    isIndividual,
    translate,
    switchTo,
    activateOrg: invitationId =>
      navigation.navigate(LOGIN_ENTER_WORKSPACE_CODE, {[PARAMETER_INVITATION]: invitationId}),
  })

  // Individuals are shown no invitations, so none are fetched for them. A failed poll is ignored,
  // as the next one asks again.
  const pollInvitations = () => {
    if (phoneNumber && !isIndividual) fetchInvitations(dispatch, phoneNumber).catch(ignoreError)
  }
  useInterval(pollInvitations, POLLING_INTERVAL_INVITATIONS, [phoneNumber])

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening
  useEffect(() => {
    if (!isOpen) return
    // A search from the last opening would hide workspaces, so each opening starts with the full
    // list.
    setFilter('')
    // Not awaited: the menu shows the rows it has, and they change as the answers reach the store.
    if (phoneNumber) asyncFetchOrgData(dispatch, phoneNumber)
  }, [isOpen])

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when another workspace has been opened
  useEffect(() => {
    // Also runs on the first render. While a workspace loads, the drawer is left open with its
    // spinner; it closes once `loading` turns false.
    if (!loading) navigation.closeDrawer()
  }, [loading])

  return {
    translate,
    isOpen,
    loading,
    settingsCount: getSettingsCount(useSelector(selectUserInfo)),
    filteredOrganizations: filterRows(rows, filter),
    enableOrganizationsFiltering: isFilterable(rows),
    filter,
    // Only leading blanks are dropped. Trimming the end too would swallow the space in "ward 1" as
    // soon as it is typed; filterRows ignores it for the search anyway.
    onFilterTextChange: (text: string) => setFilter(text.trimStart()),
    goToSettings: () => {
      navigation.closeDrawer()
      navigation.navigate(REPRESENTATIVES_MORE)
    },
    handleLogout: () => leave({dispatch, navigation}),
    showLogoutSettings: !isIndividual,
  }
}

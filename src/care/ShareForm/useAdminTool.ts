/*
 * Decides whether the admin tool is offered and gives the function that opens it. The offer
 * follows the state at render, whereas tokens and organization are read from the store at the
 * press.
 */
import {useSelector, useStore} from 'react-redux'

import {isWeb} from '@/core/device/platform'
import {selectLoginState} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {RootState} from '@/state/store/root-reducer'
import {openAdminTool} from './open-admin-tool'

const ADMIN_TOKEN_ROLE = 'ORGANIZATION_ADMINISTRATOR'

/**
 * No session, or a session without tokens by role, counts as not being an administrator.
 */
const selectIsAdministrator = (state: RootState) =>
  selectLoginState(state).session?.passCodeTokensByRole?.some(
    ({role}) => role === ADMIN_TOKEN_ROLE,
  ) ?? false

/** Leads administrators to where forms are written. Gives nothing to all others, and on phones. */
export const useAdminTool = () => {
  const {getState} = useStore<RootState>()
  const isAdministrator = useSelector(selectIsAdministrator)
  const {id, disabledFeatures} = useSelector(selectOrganization)
  // A missing list of disabled features switches nothing off, but an organization without an id is
  // offered nothing.
  const isOffered =
    isWeb && isAdministrator && id && !disabledFeatures?.includes('CUSTOMER_ADMIN_TOOL')
  if (!isOffered) return undefined

  return () => {
    // The tokens may be others by now.
    const {session, otpAuthToken, organization} = selectLoginState(getState())
    const otpToken = otpAuthToken?.otpToken.token
    const refreshToken = session?.passCodeRefreshToken?.token
    // The role is checked once more on the fresh state, so whoever has lost it since the render
    // opens nothing.
    if (!organization?.uuid || !selectIsAdministrator(getState())) return
    openAdminTool(organization.uuid, {otpToken, refreshToken})
  }
}

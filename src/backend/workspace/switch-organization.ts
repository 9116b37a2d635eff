import type {OrganizationMinimalDto, Role} from '@/api-clients/authentication/UserApi'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {replaceOrganization} from '@/backend/session/session'
import {timeout} from '@/core/async/timeout'
import {INDIVIDUALS_HOME, REPRESENTATIVES_HOME} from '@/navigation/route-names'
import type {NavigateOnly} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {
  initializeIndividualAppState,
  initializeRepresentativeAppState,
} from './initialize-app-state'

interface Switching {
  dispatch: Dispatch
  navigation: NavigateOnly
  roleType?: Role
}

/** Opens another workspace of the signed-in user. Fails when yet another one is opened before it is loaded. */
export const switchOrg =
  ({dispatch, navigation, roleType}: Switching) =>
  async (organization: OrganizationMinimalDto, navigateHome = true) => {
    await replaceOrganization(organization)
    // The emptied screens are drawn first.
    await withOrganizationInvariant(timeout())

    const isIndividual = roleType === 'ORGANIZATION_INDIVIDUAL'
    await (isIndividual ? initializeIndividualAppState : initializeRepresentativeAppState)(dispatch)
    if (navigateHome) navigation.navigate(isIndividual ? INDIVIDUALS_HOME : REPRESENTATIVES_HOME)
  }

/*
 * Takes an organization representative into the onboarding and, at its end, into the app. The
 * start saves the role, selects and loads the organization, and then opens the welcome page; the
 * end records the new state and navigates by role.
 */
import {fetchAndUpdateOrganization} from '@/backend/organizations'
import {saveRoleType} from '@/backend/session'
import {trackRepresentativeOnboardingEvent} from '@/backend/trackers'
import {setOnboardingState} from '@/backend/users'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/do-nothing'
import {REPRESENTATIVES_ONBOARDING_WELCOME} from '@/navigation/route-names'
import {selectAppLocalSettings} from '@/state/local-settings'
import {getState} from '@/state/store-access'
import type {LoginContext} from './context'
import {navigateToSelectedRole, selectInitialOrganization} from './enter-app'

const role = 'ORGANIZATION_REPRESENTATIVE'

export const startRepresentativeOnboarding = async ({
  loginState,
  navigation,
  dispatch,
}: LoginContext) => {
  await saveRoleType(role)
  // Takes the first organization of the first role. If a list is empty, the value is undefined and
  // the assertion stops the start before anything is selected.
  const organizationId = assertNonNull(
    loginState.session?.passCodeTokensByRole?.[0]?.organizations?.[0]?.uuid,
  )
  await selectInitialOrganization(role, loginState)
  await fetchAndUpdateOrganization(dispatch, organizationId)
  const settings = selectAppLocalSettings(assertNonNull(getState()))
  // Not awaited, and its failure is ignored, so tracking cannot hold up the welcome page.
  trackRepresentativeOnboardingEvent({
    FunnelId: settings['onboarding-funnel-id'] ?? '',
    OnboardingStep: 'ONBOARDING_STARTED',
  }).catch(ignoreError)
  navigation.navigate(REPRESENTATIVES_ONBOARDING_WELCOME)
}

export const completeOnboarding = async (context: LoginContext) => {
  const userUuid = assertNonNull(context.loginState.session?.userUuid)
  // Likewise runs alongside: entering the app does not depend on this being recorded.
  setOnboardingState(userUuid, 'entered_app').catch(ignoreError)
  await navigateToSelectedRole(role, context)
}

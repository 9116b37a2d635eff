import {saveRoleType} from '@/backend/session/session'
import {setOnboardingState} from '@/backend/session/users'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {REPRESENTATIVES_ONBOARDING_WELCOME} from '@/navigation/route-names'
import type {LoginContext} from './context'
import {navigateToSelectedRole, selectInitialOrganization} from './enter-app'
import {trackOnboardingStep} from './track-onboarding-step'

const role = 'ORGANIZATION_REPRESENTATIVE'

export const startRepresentativeOnboarding = async ({
  loginState,
  navigation,
  dispatch,
}: LoginContext) => {
  await saveRoleType(role)
  const organizationId = assertNonNull(
    loginState.session?.passCodeTokensByRole?.[0]?.organizations?.[0]?.uuid,
  )
  await selectInitialOrganization(role, loginState)
  await fetchAndUpdateOrganization(dispatch, organizationId)
  trackOnboardingStep('ONBOARDING_STARTED')
  navigation.navigate(REPRESENTATIVES_ONBOARDING_WELCOME)
}

export const completeOnboarding = async (context: LoginContext) => {
  const userUuid = assertNonNull(context.loginState.session?.userUuid)
  setOnboardingState({uuid: userUuid, onboardingState: 'entered_app'}).catch(ignoreError)
  await navigateToSelectedRole(role, context)
}

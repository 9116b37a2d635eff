import {fetchAndUpdateOrganization} from '@/backend/organizations'
import {saveRoleType} from '@/backend/session'
import {trackRepresentativeOnboardingEvent} from '@/backend/tracking'
import {setOnboardingState} from '@/backend/users'
import {assertNonNull} from '@/core/assert'
import {DEFAULT_WORKSPACE_NAME} from '@/core/constants'
import {ignoreError} from '@/core/do-nothing'
import {logger} from '@/core/logger'
import {REPRESENTATIVES_ONBOARDING_WELCOME} from '@/navigation/route-names'
import {selectAppLocalSettings} from '@/state/local-settings'
import type {LoginState} from '@/state/login-state'
import {getState} from '@/state/store-access'
import type {LoginContext} from './context'
import {navigateToSelectedRole, selectInitialOrganization} from './enter-app'

const role = 'ORGANIZATION_REPRESENTATIVE'

const thirtyDaysAgo = () => {
  const date = new Date()
  date.setDate(date.getDate() - 30)
  return date
}

/** For new professionals with one workspace who have not yet told their names or the workspace's. */
export const shouldRepresentativeOnboardingStart = ({session, userInfo}: LoginState) => {
  const tokens = session?.passCodeTokensByRole ?? []
  const roles = tokens.map(token => token.role)
  const organizations = tokens[0]?.organizations ?? []
  if (!roles.includes(role) || roles.includes('ORGANIZATION_INDIVIDUAL')) return false
  if (organizations.length !== 1) return false
  if (!userInfo) {
    logger.error('missing userinfo')
    return false
  }
  const {firstName, lastName, email, createdAt} = userInfo
  const isNew = !createdAt || new Date(createdAt) > thirtyDaysAgo()
  const isNamed = firstName && lastName && email
  return isNew && (!isNamed || organizations[0]?.name === DEFAULT_WORKSPACE_NAME)
}

export const startRepresentativeOnboarding = async ({
  loginState,
  navigation,
  dispatch,
}: LoginContext) => {
  await saveRoleType(role)
  const organizationId = assertNonNull(
    loginState.session?.passCodeTokensByRole[0]?.organizations?.[0]?.uuid,
  )
  await selectInitialOrganization(role, loginState)
  await fetchAndUpdateOrganization(dispatch, organizationId)
  const settings = selectAppLocalSettings(assertNonNull(getState()))
  trackRepresentativeOnboardingEvent({
    FunnelId: settings['onboarding-funnel-id'] ?? '',
    OnboardingStep: 'ONBOARDING_STARTED',
  }).catch(ignoreError)
  navigation.navigate(REPRESENTATIVES_ONBOARDING_WELCOME)
}

export const completeOnboarding = async (context: LoginContext) => {
  const {userUuid} = assertNonNull(context.loginState.session)
  setOnboardingState(userUuid, 'entered_app').catch(ignoreError)
  await navigateToSelectedRole(role, context)
}

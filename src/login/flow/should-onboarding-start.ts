/*
 * Decides from the login state whether a representative's onboarding opens. Role, number of
 * workspaces and missing user info can each rule it out first; the account's age and the names
 * count after that.
 */
import type {UserDto} from '@/api-clients/organizations/UserApi'
import {logger} from '@/core/logger'
import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import type {LoginState} from '@/state/login-state'

const thirtyDays = 2_592_000_000

/**
 * A missing date counts as new. An unreadable one gives NaN, and the comparison is then false.
 */
export const isNewUser = ({createdAt}: Partial<UserDto>) =>
  !createdAt || Date.now() - new Date(createdAt).getTime() < thirtyDays

/** For new professionals with one workspace who have not yet told their names or the workspace's. */
export const shouldRepresentativeOnboardingStart = ({session, userInfo}: LoginState) => {
  const tokens = session?.passCodeTokensByRole ?? []
  const roles = tokens.map(token => token.role)
  const organizations = tokens[0]?.organizations ?? []
  if (!roles.includes('ORGANIZATION_REPRESENTATIVE') || roles.includes('ORGANIZATION_INDIVIDUAL'))
    return false
  if (organizations.length !== 1) return false
  if (!userInfo) {
    logger.error('missing userinfo')
    return false
  }
  const {firstName, lastName, email} = userInfo
  const isNamed = firstName && lastName && email
  return isNewUser(userInfo) && (!isNamed || organizations[0]?.name === DEFAULT_WORKSPACE_NAME)
}

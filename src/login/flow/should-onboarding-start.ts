import {logger} from '@/core/logger'
import {DEFAULT_WORKSPACE_NAME} from '@/core/settings/constants'
import type {LoginState} from '@/state/login-state'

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
  if (!roles.includes('ORGANIZATION_REPRESENTATIVE') || roles.includes('ORGANIZATION_INDIVIDUAL'))
    return false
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

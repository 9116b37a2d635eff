import {
  selectOrganizations,
  selectOrganizationsUuids,
  selectOrganizationUuid,
  selectOtpAuthTokenObject,
  selectPasscodeToken,
  selectPasscodeTokenExpiration,
  selectRefreshToken,
  selectRefreshTokenExpiration,
  selectRole,
  selectRoleIndependentUserUuid,
  selectSession,
  selectUserUuid,
} from '@/state/login-state'
import type {RootState} from './root-reducer'
import {getState} from './store-access'

const read =
  <Value>(select: (state: RootState) => Value) =>
  () => {
    const state = getState()
    return state && select(state)
  }

const getUserId = read(selectUserUuid)
const getRole = read(selectRole)
const getOrganizations = read(selectOrganizations)

/** Who is signed in at the moment of the call, for code outside of React. */
export const sessionHolder = {
  getOrganizationId: read(selectOrganizationUuid),
  getUserId,
  getIndividualId: getUserId,
  getRepresentativeId: getUserId,
  getRoleIndependentUserId: read(selectRoleIndependentUserUuid),
  getToken: read(selectPasscodeToken),
  getTokenExpires: read(selectPasscodeTokenExpiration),
  getRefreshToken: read(selectRefreshToken),
  getRefreshTokenExpires: read(selectRefreshTokenExpiration),
  getOrganizationIds: () => read(selectOrganizationsUuids)() ?? [],
  getOrganizationByUuid: (id: string) => getOrganizations()?.find(({uuid}) => uuid === id),
  getSession: read(selectSession),
  hasSession: () => Boolean(read(selectSession)()),
  isIndividual: () => getRole() === 'ORGANIZATION_INDIVIDUAL',
  isRepresentative: () => getRole() === 'ORGANIZATION_REPRESENTATIVE',
  getOtpAuthToken: read(selectOtpAuthTokenObject),
}

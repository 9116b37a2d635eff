/*
 * Turns login selectors into plain functions that read the store's state anew at each call, so a
 * result is a snapshot and callers must ask again after a sign-in or a change of role. Before a
 * store is kept, the plain readers give undefined, while the yes-or-no checks give false.
 */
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
    // Without a store, `state` is undefined and goes back as it is, so the selector doesn't run on
    // it.
    return state && select(state)
  }

const getUserId = read(selectUserUuid)
const getRole = read(selectRole)
const isIndividual = () => getRole() === 'ORGANIZATION_INDIVIDUAL'
const isRepresentative = () => getRole() === 'ORGANIZATION_REPRESENTATIVE'
const getOrganizations = read(selectOrganizations)

/** Who is signed in at the moment of the call, for code outside of React. */
export const sessionHolder = {
  getOrganizationId: read(selectOrganizationUuid),
  /** The id in the chosen role, whichever it is. */
  getUserId,
  // Undefined in another role, even when `getUserId` has an id, so one role's id can't pass for
  // the other's.
  getIndividualId: () => (isIndividual() ? getUserId() : undefined),
  getRepresentativeId: () => (isRepresentative() ? getUserId() : undefined),
  getRoleIndependentUserId: read(selectRoleIndependentUserUuid),
  getToken: read(selectPasscodeToken),
  getTokenExpires: read(selectPasscodeTokenExpiration),
  getRefreshToken: read(selectRefreshToken),
  getRefreshTokenExpires: read(selectRefreshTokenExpiration),
  // The fallback lets callers loop without a check, but an empty list may also mean there is no
  // store yet.
  getOrganizationIds: () => read(selectOrganizationsUuids)() ?? [],
  getOrganizationByUuid: (id: string) => getOrganizations()?.find(({uuid}) => uuid === id),
  getSession: read(selectSession),
  hasSession: () => Boolean(read(selectSession)()),
  isIndividual,
  isRepresentative,
  getOtpAuthToken: read(selectOtpAuthTokenObject),
}

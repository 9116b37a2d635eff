/*
 * Sends the device's time zone for a signed-in user whose login state holds none.
 */
import {updateTimeZone} from '@/backend/session/users'
import {selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {fetchAndUpdateOrganization} from './organizations'

/** Tells the server where somebody lives who has never told it. */
export const setMissingTimeZone = async (dispatch: Dispatch, organizationId?: string) => {
  const uuid = sessionHolder.getRoleIndependentUserId()
  const {timeZone} = Intl.DateTimeFormat().resolvedOptions()
  // A zone that is already known is kept, even when the device is now somewhere else.
  if (!uuid || !timeZone || selectUserInfo(currentState())?.timeZone) return
  await updateTimeZone({uuid, timeZone})
  // Patients enter without passing an id, so for them no record is loaded again.
  if (organizationId) await fetchAndUpdateOrganization(dispatch, organizationId)
}

import {updateTimeZone} from '@/backend/session/users'
import {selectUserInfo} from '@/state/login-state'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'

/** Tells the server where somebody lives who has never told it. */
export const setMissingTimeZone = async (dispatch: Dispatch, organizationId?: string) => {
  const userId = sessionHolder.getRoleIndependentUserId()
  const {timeZone} = Intl.DateTimeFormat().resolvedOptions()
  if (!userId || !timeZone || selectUserInfo(currentState())?.timeZone) return
  await updateTimeZone(dispatch, {userId, organizationId, timeZone})
}

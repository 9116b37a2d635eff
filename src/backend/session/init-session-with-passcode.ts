import {Refusal} from '@/api-clients/refusal'
import {putIndividualSessionExistanceCookie} from '@/core/device/individual-session-cookie'
import type {NavigateOnly} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {verifyPasscode} from './authentication'
import {logout} from './logout'
import {saveSession} from './session'
import {fetchUserInfo} from './users'

/** Opens a session with a PIN, or without one where the login doesn't need it. */
export const initSessionWithPasscode = async (
  passcode: string | undefined,
  dispatch: Dispatch,
  navigation: NavigateOnly,
) => {
  const session = await verifyPasscode(passcode ?? '')
  if (!session.userUuid) throw new Error('User ID could not be retrieved from the session.')
  await saveSession(session)
  try {
    await fetchUserInfo(session.userUuid)
  } catch (error) {
    // After a break in the network the same step can be tried again. Where the login is over already, a logout would end
    // the next one.
    if (error instanceof Refusal) logout({dispatch, navigation, hardLogout: true})
    throw error
  }
  if (session.passCodeTokensByRole.some(({role}) => role === 'ORGANIZATION_INDIVIDUAL')) {
    putIndividualSessionExistanceCookie()
  }
}

/*
 * Checks that setMissingTimeZone leaves the device's time zone in the login state and loads the
 * workspace's record.
 */
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {selectUserInfo, updateUserInfo} from '@/state/login-state'
import {setMissingTimeZone} from './set-missing-time-zone'

beforeEach(forgetEverybody)

test('a new time zone is known to the login and to the workspace record', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  // Stands for a login without a time zone; with one, setMissingTimeZone would return at once.
  store.dispatch(updateUserInfo({uuid: ann.id}))
  await setMissingTimeZone(store.dispatch, harbour.uuid)
  expect(selectUserInfo(store.getState())?.timeZone).toBe(
    Intl.DateTimeFormat().resolvedOptions().timeZone,
  )
  expect(store.getState().organization.data.id).toBe(harbour.uuid)
})

/*
 * Checks that a late answer to one person's save leaves the user info of the next login alone.
 */
import {leave} from '@/backend/session/logout'
import {forgetEverybody, holdAnswers, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {selectUserInfo} from '@/state/login-state'
import {savePersonalDetails} from './save-details'

test('whoever signs in while a newcomer’s details are saved keeps their own name', async () => {
  await forgetEverybody()
  const {Ann, Bo, Clinic} = await makeScenario(
    {Clinic: {}},
    {Ann: {worksIn: ['Clinic']}, Bo: {worksIn: ['Clinic']}},
  )
  await signIn(Ann, Clinic)
  // Ann's request is held from here on, so her save is still waiting when she leaves and Bo signs
  // in. Releasing it after that makes the answer arrive during Bo's login.
  const letGo = await holdAnswers({path: `users/${Ann.id}`, method: 'PATCH', person: Ann.id})
  const details = {firstName: 'Anna', lastName: 'Ek', email: 'anna@example.com'}
  const saving = savePersonalDetails({
    ...details,
    workspaceName: '',
    profession: '',
    profileImageUrl: '',
  }).catch(noOps)
  await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await signIn(Bo, Clinic)
  await letGo()
  await saving
  expect(selectUserInfo(store.getState())?.firstName).toBe('Bo')
})

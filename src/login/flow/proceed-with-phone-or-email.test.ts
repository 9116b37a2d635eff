import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {logout} from '@/backend/session/logout'
import {getPhoneNumberSnippet} from '@/backend/session/session'
import {getPersistedLoginState} from '@/backend/session/stored-logins'
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import type {LoginNavigate} from './login-steps'
import {proceedWithPhoneOrEmail} from './proceed-with-phone-or-email'

const standingStill = {advance: noOps, restore: noOps} as unknown as LoginNavigate

test('the next person finds nothing of one whose session ended without a logout', async () => {
  await forgetEverybody()
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {worksIn: ['harbour']}, paula: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(store.dispatch)
  expect(JSON.stringify(store.getState())).toContain('"paula"')

  await proceedWithPhoneOrEmail(standingStill, store.dispatch, bo.phoneNumber)
  expect(JSON.stringify(store.getState())).not.toMatch(/"(ann|paula|harbour)"/)
  expect(store.getState().loginState).toMatchObject({phoneNumber: bo.phoneNumber})
})

test('whoever comes back with the PIN only is known by the end of the number again', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  await logout({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await proceedWithPhoneOrEmail(standingStill, store.dispatch, ann.phoneNumber)
  const phoneNumberSnippet = getPhoneNumberSnippet(ann.phoneNumber)
  expect(store.getState().loginState).toMatchObject({phoneNumberSnippet})
  expect(await getPersistedLoginState()).toMatchObject({phoneNumberSnippet})
})

import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {forgetEverybody, makeScenario, signIn, store} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import type {LoginNavigate} from './login-steps'
import {proceedWithPhoneOrEmail} from './proceed-with-phone-or-email'

test('the next person finds nothing of one whose session ended without a logout', async () => {
  await forgetEverybody()
  const {ann, bo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {worksIn: ['harbour']}, paula: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  await refreshContactsAndChatGroups(store.dispatch)
  expect(JSON.stringify(store.getState())).toContain('"paula"')

  const standingStill = {advance: noOps, restore: noOps} as unknown as LoginNavigate
  await proceedWithPhoneOrEmail(standingStill, store.dispatch, bo.phoneNumber)
  expect(JSON.stringify(store.getState())).not.toMatch(/"(ann|paula|harbour)"/)
  expect(store.getState().loginState).toMatchObject({phoneNumber: bo.phoneNumber})
})

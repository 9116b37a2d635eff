import {renderHook} from '@testing-library/react'

import {patientChat} from '@/backend/messaging/chats'
import {
  addScenario,
  forgetEverybody,
  getRequests,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {useLiveChat} from './useLiveChat'

test('messages that arrive when nobody looks any more stay unread until somebody does', async () => {
  await forgetEverybody()
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await addScenario({messages: [{workspace: Clinic.uuid, patient: Per.id, text: 'It hurts'}]})
  await signIn(Ida, Clinic)
  const chat = patientChat({organizationId: Clinic.uuid, individualId: Per.individualId})
  const open = () =>
    renderHook(({isShown}) => useLiveChat(chat, {isShown}), {
      wrapper: inStore,
      initialProps: {isShown: true},
    })
  const countReadings = async () => (await getRequests(Ida, '_markAsRead')).length
  const hold = () => holdAnswers({path: '/messages$', method: 'GET', person: Ida.id})

  let answer = await hold()
  const {unmount} = open()
  unmount()
  await answer()
  await timeout(100)
  expect(await countReadings()).toBe(0)

  // Others look into the notes above it, and come back.
  answer = await hold()
  const {rerender} = open()
  rerender({isShown: false})
  await answer()
  await timeout(100)
  expect(await countReadings()).toBe(0)
  rerender({isShown: true})
  await vi.waitFor(async () => expect(await countReadings()).toBe(1))
})

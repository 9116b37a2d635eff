/*
 * Runs the hook against the test backend and store, with two care plans on offer. The first start
 * fails, and its banner must go once the other plan is chosen. The second start is answered after
 * the hook has been unmounted, and its success must still reach the store.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {
  addFault,
  addScenario,
  forgetEverybody,
  holdAnswers,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {
  SYSTEM_MESSAGE_START_CARE_PLAN_ERROR,
  SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS,
} from '@/core/settings/system-message-keys'
import {changeCurrentContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {aboutPatient, selectSystemMessage} from '@/state/system-message'
import {useStartCarePlan} from './useStartCarePlan'

test('each care plan tells its own failure, and its start also when the sheet is closed', async () => {
  await forgetEverybody()
  const {Harbour, Ida, Per} = await makeScenario(
    {Harbour: {}},
    {Ida: {worksIn: ['Harbour']}, Per: {patientOf: ['Harbour']}},
  )
  await addScenario({
    carePlans: ['Knee', 'Hip'].map(title => ({workspace: Harbour.uuid, title})),
  })
  await signIn(Ida, Harbour)
  store.dispatch(changeCurrentContact({id: Per.individualId} as Contact))
  const banners = () => selectSystemMessage(store.getState()).data
  const {result, unmount} = renderHook(useStartCarePlan, {wrapper: inStore})
  await waitFor(() => expect(result.current.choices.status).toBe('loaded'))
  // Reads the current result at each call, so that the index applies to the choices as last
  // rendered.
  const choose = (index: number) => {
    const {choices} = result.current
    act(() => result.current.choose(choices.status === 'loaded' ? choices.items[index] : undefined))
  }

  const start = {path: 'individualScheduling$', method: 'POST', person: Ida.id, times: 1}
  choose(0)
  // The fault is set for one request, so the second start can succeed.
  await addFault({...start, status: 500})
  await act(() => result.current.share())
  expect(banners()[SYSTEM_MESSAGE_START_CARE_PLAN_ERROR]).toBeTruthy()
  choose(1)
  expect(banners()[SYSTEM_MESSAGE_START_CARE_PLAN_ERROR]).toBe(false)

  // Answers are held before sharing, so that the unmounting surely falls between the request and
  // its answer.
  const letGo = await holdAnswers(start)
  let sharing: Promise<unknown> | undefined
  // The promise is kept instead of awaited here: it cannot settle before letGo is called.
  act(() => {
    sharing = result.current.share()
  })
  unmount()
  await letGo()
  await sharing
  const started = aboutPatient(SYSTEM_MESSAGE_START_CARE_PLAN_SUCCESS, Per.individualId)
  expect(banners()[started]).toBe(true)
})

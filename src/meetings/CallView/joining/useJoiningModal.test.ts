/*
 * Plays two tabs of one patient who waits for the same call, with the hook rendered twice on one
 * store. The older tab has to give way to the newer one, which then stops when the meeting is
 * finished.
 */
import {act, renderHook, waitFor} from '@testing-library/react'

import {
  addFault,
  addScenario,
  forgetEverybody,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {selectSystemMessage} from '@/state/system-message'
import {type JoiningProps, useJoiningModal} from './useJoiningModal'

test('of two tabs that wait for a call, the newer one goes on until its time is over', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true})
  // As long as the pause between two looks at the answer in `joinCall`.
  const lookAgain = () => act(() => vi.advanceTimersByTimeAsync(5_000))
  await forgetEverybody()
  const {Clinic, Amira, Elsa} = await makeScenario(
    {Clinic: {}},
    {Amira: {worksIn: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  await signIn(Elsa, Clinic, 'ORGANIZATION_INDIVIDUAL')
  Object.assign(navigator, {mediaDevices: {getUserMedia: async () => ({getTracks: () => []})}})
  const appointment = {workspace: Clinic.uuid, owner: Amira.id, patient: Elsa.id, title: 'Talk'}
  const startDateTime = new Date().toISOString()
  const {appointments} = await addScenario({appointments: [{...appointment, startDateTime}]})
  const meetingId = appointments[0]?.id ?? ''
  const open = async () => {
    // There is no `navigation` here. That works as both refusals stay, so nobody is led away.
    const props = {meetingId, onJoined: noOps, onJoiningStarted: noOps} as unknown as JoiningProps
    const {result} = renderHook(() => useJoiningModal(props), {wrapper: inStore})
    await waitFor(() => expect(result.current.status).toBe('waiting'))
    return result
  }
  const banners = () => selectSystemMessage(store.getState()).data

  // The fault strikes once, at the older tab's first look at the details. They then have to come
  // from the look that waiting takes.
  await addFault({path: `${meetingId}/public$`, status: 500, times: 1})
  const older = await open()
  await waitFor(() => expect(older.current.publicMeetingDetails).toBeDefined())
  const newer = await open()
  await lookAgain()
  await waitFor(() => expect(older.current.status).toBe('over'))
  expect(banners()).toMatchObject({'join-meeting-elsewhere': true})
  expect(newer.current.status).toBe('waiting')

  // Without `times` the meeting stays finished for every later look.
  await addFault({path: `${meetingId}/public$`, body: {startDateTime, status: 'MEETING_FINISHED'}})
  await lookAgain()
  await waitFor(() => expect(newer.current.status).toBe('over'))
  expect(banners()).toMatchObject({'join-meeting-expired': true})
})

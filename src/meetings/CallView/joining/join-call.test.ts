/*
 * Runs `joinCall` against the test backend with a faked camera, from the permission check to its
 * result. Each test sets up a clinic with one appointment, then joins as a guest or signs in
 * first. The cases cover refusals by time, missing devices, a lost network and a person who leaves
 * halfway.
 */
import {addFault, addScenario, forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {joinCall} from './join-call'
import {startVisit} from './visit'

const HOUR = 3_600_000

/**
 * `startsInHours` moves the start away from now: 2 is in two hours, -2 was two hours ago.
 */
const setUp = async (startsInHours = 0) => {
  const {Clinic, Amira, Elsa} = await makeScenario(
    {Clinic: {}},
    {Amira: {worksIn: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  const startDateTime = new Date(Date.now() + startsInHours * HOUR).toISOString()
  const {appointments} = await addScenario({
    appointments: [
      {workspace: Clinic.uuid, owner: Amira.id, patient: Elsa.id, title: 'Talk', startDateTime},
    ],
  })
  const visit = startVisit()
  const onRequested = vi.fn()
  const join = (name?: string, meetingId = appointments[0]?.id ?? '') =>
    joinCall({
      meetingId,
      visit,
      getName: async () => name,
      checkForBots: async () => undefined,
      onRequested,
      onWaiting: () => {},
    })
  return {Clinic, Amira, visit, onRequested, join}
}

const getUserMedia = vi.fn()
beforeEach(async () => {
  await forgetEverybody()
  // The mock is shared and the last test replaces what it does, so each test gets the working
  // camera again.
  getUserMedia.mockResolvedValue({getTracks: () => []})
  Object.assign(navigator, {mediaDevices: {getUserMedia}})
})

test.each([
  [2, 'join-meeting-not-started'],
  [-2, 'join-meeting-expired'],
])('who comes %i hours before the start stays and reads why', async (hours, banner) => {
  const {join} = await setUp(hours)
  expect(await join('Annika')).toEqual({status: 'refused', banner, stays: true})
})

test('the link of a deleted appointment has expired', async () => {
  const {join} = await setUp()
  expect(await join('Annika', 'deleted')).toMatchObject({banner: 'join-meeting-expired'})
})

test('a colleague joins at once, even without a camera, but not without permission', async () => {
  const {Clinic, Amira, join} = await setUp()
  await signIn(Amira, Clinic)
  // Browsers give NotFoundError when there is no device and NotAllowedError when access is denied.
  // Only the second may end the joining.
  getUserMedia.mockRejectedValueOnce(new DOMException('', 'NotFoundError'))
  expect(await join('Amira')).toMatchObject({status: 'joined', videoSession: {}})
  getUserMedia.mockRejectedValueOnce(new DOMException('', 'NotAllowedError'))
  expect(await join('Amira')).toMatchObject({
    banner: 'video-chat-no-permissions-error',
    stays: true,
  })
})

test('a phone whose network comes back some seconds later gets in', async () => {
  const {Clinic, Amira, join} = await setUp()
  await signIn(Amira, Clinic)
  // Only the timeouts are faked, and they also move on with real time, so that steps in between
  // don't hang.
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true})
  const {fetch} = globalThis
  const offline = vi
    .spyOn(globalThis, 'fetch')
    .mockRejectedValue(new TypeError('Network request failed'))
  const joining = join('Amira')
  // The pauses in `joinCall` add up to 300 + 900 + 2,000 + 4,000 = 7,200 ms. After 6,000 the last
  // one is still running, and the next 10,000 go past it.
  await vi.advanceTimersByTimeAsync(6_000)
  offline.mockImplementation(fetch)
  await vi.advanceTimersByTimeAsync(10_000)
  vi.useRealTimers()
  expect(await joining).toMatchObject({status: 'joined'})
})

test('who is signed in is told when the session can not be checked', async () => {
  const {Clinic, Amira, join} = await setUp()
  await signIn(Amira, Clinic)
  // The fault strikes once, so a second try would succeed. The error shows that a 500 isn't asked
  // again.
  await addFault({path: '^/time$', person: Amira.id, status: 500, times: 1})
  expect(await join('Amira')).toMatchObject({banner: 'join-meeting-error', stays: false})
})

test('nothing follows once the person has left', async () => {
  const {visit, join, onRequested} = await setUp()
  const result = vi.fn()
  getUserMedia.mockImplementation(async () => {
    // Leaves while the camera is being asked for, the first step that `joinCall` waits for.
    visit.end()
    return {getTracks: () => []}
  })
  join('Annika').then(result)
  // The promise of `join` never settles now, so the test can't await it and gives wrong calls some
  // time to happen.
  await new Promise(resolve => setTimeout(resolve, 300))
  expect(onRequested).not.toHaveBeenCalled()
  expect(result).not.toHaveBeenCalled()
})

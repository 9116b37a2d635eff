/*
 * Runs the browser's idle timer on a fake clock with a signed-in person, as it reports nothing
 * without a session.
 */
import {forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {startIdleTimerWeb} from './idle-timer'

const hour = 3_600_000

const setUp = async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  // Faked only after signing in, and set to the real time, so that the clock goes on from the
  // moment of the login.
  vi.useFakeTimers({now: Date.now()})
  const onIdle = vi.fn()
  const timer = startIdleTimerWeb(onIdle)
  return {onIdle, timer}
}
const touch = () => window.dispatchEvent(new Event('mousemove'))

test('a session that nobody touches is idle after four hours', async () => {
  const {onIdle, timer} = await setUp()
  await vi.advanceTimersByTimeAsync(3 * hour)
  // This touch at three hours starts the count anew: idleness is due at seven hours, not at four.
  touch()
  await vi.advanceTimersByTimeAsync(4 * hour - 1000)
  expect(onIdle).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(1000)
  expect(onIdle).toHaveBeenCalledOnce()
  timer?.dispose()
})

test('the first touch after the computer has slept does not pass for continued work', async () => {
  const {onIdle, timer} = await setUp()
  // Moves the clock without running the interval, as sleep does, so the touch itself has to find
  // the session idle.
  vi.setSystemTime(Date.now() + 9 * hour)
  touch()
  await vi.advanceTimersByTimeAsync(0)
  expect(onIdle).toHaveBeenCalledOnce()
  timer?.dispose()
})

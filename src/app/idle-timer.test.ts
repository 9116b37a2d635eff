import {startIdleTimerWeb} from './idle-timer'

const hour = 3_600_000

const setUp = () => {
  vi.useFakeTimers()
  const onIdle = vi.fn()
  const timer = startIdleTimerWeb(onIdle)
  return {onIdle, timer}
}

afterEach(() => vi.useRealTimers())

test('a page that nobody touches is idle after four hours, and again after four more', () => {
  const {onIdle, timer} = setUp()
  vi.advanceTimersByTime(3 * hour)
  window.dispatchEvent(new Event('mousemove'))
  vi.advanceTimersByTime(4 * hour - 1000)
  expect(onIdle).toHaveBeenCalledTimes(0)
  vi.advanceTimersByTime(1000)
  expect(onIdle).toHaveBeenCalledTimes(1)
  vi.advanceTimersByTime(4 * hour)
  expect(onIdle).toHaveBeenCalledTimes(2)
  timer?.dispose()
})

test('the first touch after the computer has slept does not pass for continued work', () => {
  const {onIdle, timer} = setUp()
  vi.setSystemTime(Date.now() + 9 * hour)
  window.dispatchEvent(new Event('mousemove'))
  expect(onIdle).toHaveBeenCalledTimes(1)
  timer?.dispose()
})

/*
 * Pins the time rules of the form at their edges: the next whole hour, the minute of grace and the
 * limits of a typed duration.
 */
import {calculateDefaultStartTime, isPast, readDuration} from './appointment-time'

const at = (hour: number, minute = 0, second = 0) => new Date(2027, 0, 15, hour, minute, second)

// Month 0 is January; 23:20 asks for hour 24, which Date carries over to midnight of the 16th.
test.each([
  [at(14), at(15)],
  [at(14, 59, 59), at(15)],
  [at(23, 20), new Date(2027, 0, 16)],
])('at %s a new appointment starts at %s', (now, start) => {
  expect(calculateDefaultStartTime(now)).toEqual(start)
})

// With now at 14:30:40 the limit is 14:29:40, so 14:30 can still be chosen and 14:29 is past.
test.each([
  [at(14, 30), false],
  [at(14, 29), true],
  [at(14, 31), false],
])('at half past two and some seconds, is %s past? %s', (start, expected) => {
  expect(isPast(start, at(14, 30, 40))).toBe(expected)
})

test.each([
  ['90 min', 90],
  ['1.5', 1],
  ['721', 720],
  ['0', undefined],
  ['-5', undefined],
  ['', undefined],
])('the duration "%s" is %s', (text, minutes) => {
  expect(readDuration(text)).toBe(minutes)
})

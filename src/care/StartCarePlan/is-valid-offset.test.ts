/*
 * Tries both edges of the range, and texts such as "1e1" that Number would accept but the pattern
 * must refuse.
 */
import {isValidOffset} from './is-valid-offset'

test.each([
  ['0', true],
  ['-7', true],
  ['030', true],
  ['-8', false],
  ['31', false],
  ['', false],
  ['-', false],
  ['+3', false],
  ['1.5', false],
  ['1e1', false],
])('"%s" days into a plan from -7 to 30: %s', (days, isValid) => {
  expect(isValidOffset(days, {maxNegativeOffset: -7, maxOffset: 30})).toBe(isValid)
})

/*
 * Pins down that versions compare by number, and that a missing part counts as zero.
 */
import {isOlderVersion} from './is-older-version'

test.each([
  ['1.9.0', '1.10.0', true],
  ['1.10.0', '1.9.9', false],
  ['1.2.3', '1.2.3', false],
  ['1.2', '1.2.1', true],
  ['2.0.0', '1.5', false],
])('%s is older than %s: %s', (installed, latest, isOlder) => {
  expect(isOlderVersion(installed, latest)).toBe(isOlder)
})

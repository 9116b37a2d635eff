/*
 * Hands `isConflict` a table of failures in several shapes, such as error objects, plain objects
 * and texts, and compares its verdict with the one in the row.
 */
import {HttpClientError} from './http-error'
import {isConflict} from './is-conflict'

test.each([
  ['an answer without a reason', new HttpClientError(409, 'Conflict'), true],
  ["a client's refusal", {statusCode: 409, errorCode: 'ALREADY_THERE'}, true],
  ['a reason', '{"apierror":{"status":"CONFLICT"}}', true],
  ['another reason', '{"apierror":{"status":"NOT_FOUND"}}', false],
  ['another status', {statusCode: 500}, false],
  ['a text that is no reason', 'CONFLICT', false],
  ['a lost connection', new TypeError('Failed to fetch'), false],
])('%s', (_, error, expected) => {
  expect(isConflict(error)).toBe(expected)
})

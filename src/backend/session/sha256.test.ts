/*
 * Compares the digests with those of Node's crypto, for texts picked by their length in UTF-8
 * bytes.
 */
import {createHash} from 'node:crypto'

import {sha256} from './sha256'

// Padding takes at least 9 bytes: 55 + 9 fills one block of 64, 56 + 9 needs a second.
test.each([
  ['nothing', ''],
  ['a phone number', '+46701234567'],
  ['letters beyond ASCII', 'åsa@exempel.se'],
  ['a text that just fits one block', 'x'.repeat(55)],
  ['a text whose length needs another block', 'x'.repeat(56)],
  ['a long text', 'x'.repeat(1000)],
])('the digest of %s is that of SHA-256', (_, text) => {
  expect(sha256(text)).toBe(createHash('sha256').update(text).digest('hex'))
})

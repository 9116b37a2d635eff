/*
 * Checks which kinds of links may be opened.
 */
import {isOpenableLink} from './openable-link'

// The URL parser drops the leading space and lowers the scheme; a bare path makes it throw, which
// counts as no.
test.each([
  ['https://clinic.example/a', true],
  ['mailto:support@zuvo.example', true],
  ['tel:+46701740611', true],
  ['javascript:alert(1)', false],
  [' JavaScript:alert(1)', false],
  ['data:text/html,<script>alert(1)</script>', false],
  ['file:///etc/passwd', false],
  ['/library/1', false],
])('"%s" may be opened: %s', (link, isOpenable) => {
  expect(isOpenableLink(link)).toBe(isOpenable)
})

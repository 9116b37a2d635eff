import {decodeHTML} from './character-names.web'

test.each([
  ['&amp;', '&'],
  ['&NotEqualTilde;', '≂̸'],
  ['&semi;', ';'],
  ['&notes;', '&notes;'],
  ['&dose;', '&dose;'],
])('"%s" is "%s"', (name, text) => {
  expect(decodeHTML(name)).toBe(text)
})

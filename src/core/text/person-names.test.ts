/*
 * Checks how two name parts, either of which may be empty or absent, become initials and a
 * title-cased name.
 */
import {getContactName, nameToInitials} from './person-names'

/**
 * Gives the key back, so the unnamed row can expect CONTACT_LIST_UNNAMED itself.
 */
const translate = (key: string) => key

test.each([
  ['anna-maria', 'VON berg', 'AV', 'Anna-maria Von Berg'],
  ['élodie', undefined, 'É', 'Élodie'],
  ['', 'smith', 'S', 'Smith'],
  [`e${'\u0301'.repeat(50_000)}`, '', 'E', `E${'\u0301'.repeat(10)}`],
  [' ', null, '?', 'CONTACT_LIST_UNNAMED'],
])('"%s" "%s" is shown as %s, %s', (firstName, lastName, initials, fullName) => {
  expect(getContactName({firstName, lastName, translate})).toEqual({initials, fullName})
})

test('a user without a name still has initials', () => {
  expect(nameToInitials('', undefined)).toBe('N.A.')
})

import {truncateContent, truncateCreatorName} from './note-texts'

test.each([
  ['six lines', '1\n2\n3\n4\n5\n6', '1\n2\n3\n4...'],
  ['four lines and an empty one', '1\n2\n3\n4\n', '1\n2\n3\n4'],
  ['a long line', 'x'.repeat(200), `${'x'.repeat(140)}...`],
  ['a line that just fits', 'x'.repeat(140), 'x'.repeat(140)],
])('a row shows the beginning of %s', (_, text, shown) => {
  expect(truncateContent(text)).toBe(shown)
})

test.each([
  [{firstName: 'Anna', lastName: 'Svensson'}, true, 'Anna Svensson'],
  [{firstName: 'Anna', lastName: 'Svensson'}, false, 'Anna S.'],
  [{firstName: 'Anna'}, false, 'Anna'],
  [undefined, false, ''],
])('the author %o is shortened on phones only', (author, isRoomy, name) => {
  expect(truncateCreatorName(author, isRoomy)).toBe(name)
})

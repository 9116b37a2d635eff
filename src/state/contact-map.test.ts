import {
  addAllContactsToMap,
  addContactToMap,
  contactsToMap,
  removeAllContactsFromMap,
  removeContactFromMap,
} from './contact-map'

const person = (id: string, name = id) => ({id, name})
const names = (map: ReadonlyMap<string, {name: string}>) => [...map.values()].map(({name}) => name)

const map = contactsToMap([person('10'), person('2')])

test.each([
  ['a list, its last first', map, ['2', '10']],
  ['one more person', addContactToMap(person('3'), map), ['3', '2', '10']],
  ['more people', addAllContactsToMap([person('1'), person('30')], map), ['30', '1', '2', '10']],
  [
    'somebody again, in front but as before',
    addContactToMap(person('10', 'new'), map),
    ['10', '2'],
  ],
  [
    'a repeated person',
    contactsToMap([person('a', 'old'), person('b'), person('a')]),
    ['old', 'b'],
  ],
  ['somebody without an id', addContactToMap({id: '', name: 'nobody'}, map), ['2', '10']],
  ['one person less', removeContactFromMap(person('2'), map), ['10']],
  ['nobody left', removeAllContactsFromMap([person('10'), person('2')], map), []],
  ['no list at all', contactsToMap<{id: string; name: string}>(null), []],
])('the map holds %s', (_, result, expected) => {
  expect(names(result)).toEqual(expected)
})

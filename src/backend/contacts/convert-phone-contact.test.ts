/*
 * Checks how typed and address book numbers become international ones, and how entries that share
 * a number are merged.
 */
import {LOCAL_CONTACT_PREFIX} from './convert-contact'
import {convertContactFromPhone, convertContactsFromPhone} from './convert-phone-contact'

// A number that begins with + or 00 keeps its own calling code, whatever the country. A national
// one without a known country gives an empty number.
test.each([
  ['070-174 06 35', 'se', '+46701740635'],
  ['(070) 174.06.35', 'SE', '+46701740635'],
  ['+358 40 123 4567', 'SE', '+358401234567'],
  ['00358 40 123 4567', 'SE', '+358401234567'],
  ['070-174 06 35', '', ''],
  ['070-174 06 35', 'XX', ''],
  ['ask at the desk', 'SE', ''],
])('%s of country "%s" is the number "%s"', (number, countryCode, phoneNumber) => {
  expect(convertContactFromPhone('Elsa', 'Åberg', countryCode, number).phoneNumber).toBe(
    phoneNumber,
  )
})

test('the address book gives one contact for each number; where entries share one, the last counts', () => {
  const entries = [
    {firstName: 'Elsa', phoneNumbers: [{number: '070 174 06 35'}, {number: '08 123 456 78'}]},
    {firstName: 'Nobody', phoneNumbers: [{}, {number: 'unknown'}]},
    {firstName: 'Without'},
    {firstName: 'Aino', phoneNumbers: [{countryCode: 'fi', number: '040 123 4567'}]},
    {firstName: 'Elsa at work', phoneNumbers: [{number: '+46701740635'}]},
  ]
  const contacts = convertContactsFromPhone(entries, 'SE')
  // Elsa's first number keeps its place at the front but takes the later entry's name, since a Map
  // keeps a key's position when its value is replaced. The entries without a usable number all
  // fall under '' and are dropped.
  expect(contacts.map(({firstName, phoneNumber}) => [firstName, phoneNumber])).toEqual([
    ['Elsa at work', '+46701740635'],
    ['Elsa', '+46812345678'],
    ['Aino', '+358401234567'],
  ])
  expect(contacts.every(({id}) => id.startsWith(LOCAL_CONTACT_PREFIX))).toBe(true)
  expect(new Set(contacts.map(({id}) => id)).size).toBe(3)
})

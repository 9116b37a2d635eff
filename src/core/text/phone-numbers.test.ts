/*
 * Runs typed numbers and country lookups through the library's real metadata, from reading a whole
 * number to choosing a country by its first digits.
 */
import {
  countriesIn,
  findCountryByCallingCode,
  getCallingCodeFromCountryCode,
  getCallingCodeFromCountryName,
  getDeviceCountry,
  getIsoCodeFromCountryName,
  parsePhoneNumber,
} from './phone-numbers'

test.each([
  ['+46701740635', '+46701740635'],
  ['+460701740635', '+46701740635'],
  ['+46 (0)70-174 06 35', '+46701740635'],
  ['0046 070 174 06 35', '+46701740635'],
  // In Italy the zero belongs to the number.
  ['+39 06 1234 5678', '+390612345678'],
])('%s is the number %s', (text, number) => {
  expect(parsePhoneNumber(text)).toEqual({number, isValid: true})
})

test('a number is not valid while digits are missing, and none without a calling code', () => {
  // With a calling code a short number is still parsed, only not valid; the two texts below give
  // no result at all.
  expect(parsePhoneNumber('+46 70 174')?.isValid).toBe(false)
  expect(parsePhoneNumber('070 174 06 35')).toBeUndefined()
  expect(parsePhoneNumber('+46')).toBeUndefined()
})

// The rest begins after as many digits as the calling code has: "+46 (0)70 174" loses the 4 and
// the 6 and keeps "(0)70 174". "+1" alone leaves the country open, so the first one listed for
// that code is taken, until 204 tells that it is Canada.
test.each([
  ['+46', 'Sweden', ''],
  ['+46 (0)70 174', 'Sweden', '(0)70 174'],
  ['004670174', 'Sweden', '70174'],
  ['+1', 'United States', ''],
  ['+1 204 234 5678', 'Canada', '204 234 5678'],
  ['+358 40 123', 'Finland', '40 123'],
])('%s chooses %s and leaves "%s"', (text, name, number) => {
  expect(findCountryByCallingCode(text)).toMatchObject({name, number})
})

test.each(['', '+', '+4', '46701740635', 'elsa@example.org'])('"%s" chooses no country', text => {
  expect(findCountryByCallingCode(text)).toBeUndefined()
})

test('countries stand in the order of the reader’s language', () => {
  const names = countriesIn('sv').map(({localName}) => localName)
  // Swedish sorts Ö after Z, so these two come last only if the sorting follows the language too.
  expect(names.slice(-2)).toEqual(['Österrike', 'Östtimor'])
  expect(countriesIn('sv').find(({localName}) => localName === 'Sverige')?.name).toBe('Sweden')
})

test('countries are found by code in either case, by name as it is written, and by locale', () => {
  expect(getCallingCodeFromCountryCode('se')).toBe('+46')
  expect(getCallingCodeFromCountryName('Sweden')).toBe('+46')
  // Names are compared exactly, and a miss gives an empty string.
  expect(getIsoCodeFromCountryName('sweden')).toBe('')
  expect(getDeviceCountry('sv-SE')?.name).toBe('Sweden')
  // "Hans" is passed over, because the pattern wants two letters and then the end of a word.
  expect(getDeviceCountry('zh-Hans-CN')?.name).toBe('China')
  expect(getDeviceCountry('sv')).toBeUndefined()
})

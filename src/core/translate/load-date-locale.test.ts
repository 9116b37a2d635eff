/*
 * Checks that loadDateLocale calls renew only after the new locale is set, by writing a weekday
 * inside renew.
 */
import {setDateLocale} from '@/core/text/date-locale'
import {formatDate} from '@/core/text/dates'
import {loadDateLocale} from './load-date-locale'

// The date locale outlives a test, so Swedish would carry over into the next one.
afterEach(() => setDateLocale('en'))

test('what is on the screen is drawn anew once dates can be written in its language', async () => {
  const write = () => formatDate(new Date(2027, 0, 14), 'dddd')
  const drawn = [write()]
  await loadDateLocale({language: 'sv', renew: () => drawn.push(write())})
  expect(drawn).toEqual(['Thursday', 'torsdag'])
})

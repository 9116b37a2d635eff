/*
 * Checks the wording of coming days in several languages against a fixed clock.
 */
import {toCalendarPhrase} from './calendar-phrase'
import {setDateLocale} from './date-locale'

beforeEach(() => {
  // Half an hour before midnight, 00:05 is already tomorrow: calendar days count, not hours.
  vi.useFakeTimers({now: new Date('2030-05-01T23:30')})
})
afterEach(async () => {
  vi.useRealTimers()
  // The locale is global to dayjs and would carry over into later tests.
  await setDateLocale('en')
})

// 7 May is six days ahead and gets its weekday; 8 May is seven and gets the date.
test.each([
  ['en', '2030-05-01T23:45', 'today at 11:45 pm'],
  ['en', '2030-05-02T00:05', 'tomorrow at 12:05 am'],
  ['en', '2030-05-07T09:00', 'tuesday at 9:00 am'],
  ['en', '2030-05-08T09:00', '05/08/2030'],
  ['es', '2030-05-02T01:05', 'mañana a la 1:05'],
  ['sv', '2030-05-03T14:00', 'på fredag 14:00'],
  ['uk', '2030-05-04T11:00', 'у суботу об 11:00'],
])('in %s, %s is "%s"', async (language, time, phrase) => {
  await setDateLocale(language)
  expect(toCalendarPhrase(time)).toBe(phrase)
})

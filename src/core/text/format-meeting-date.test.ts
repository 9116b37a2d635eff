/*
 * Checks the written span of an appointment, by the device's clock and by the clinic's.
 */
import {formatMeetingDate, formatMeetingDateInClinic} from './format-meeting-date'

// A missing duration counts as 0 minutes, so the end equals the start.
test.each([
  ['its end', 45, 'Tue, May 12, 2026 11:30 PM – 12:15 AM'],
  ['no known end', undefined, 'Tue, May 12, 2026 11:30 PM – 11:30 PM'],
])('an appointment with %s', (_, minutes, text) => {
  expect(formatMeetingDate(new Date(2026, 4, 12, 23, 30), minutes)).toBe(text)
})

// 10:30 UTC is 19:30 in Tokyo. An unknown or absent zone falls back to the device's time, without
// an offset.
test.each([
  ['Asia/Tokyo', 'Thu, Jan 14, 2027 7:30 PM – 8:15 PM (UTC+09:00)'],
  ['America/Sao_Paulo', 'Thu, Jan 14, 2027 7:30 AM – 8:15 AM (UTC-03:00)'],
  ['No/Where', formatMeetingDate(new Date('2027-01-14T10:30Z'), 45)],
  [undefined, formatMeetingDate(new Date('2027-01-14T10:30Z'), 45)],
])('messages to and from a clinic in %s tell its own time', (timeZone, text) => {
  expect(formatMeetingDateInClinic(new Date('2027-01-14T10:30Z'), 45, timeZone)).toBe(text)
})

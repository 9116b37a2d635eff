import {formatMeetingDate} from './format-meeting-date'

test.each([
  ['its end', 45, 'Tue, May 12, 2026 11:30 PM – 12:15 AM'],
  ['no known end', undefined, 'Tue, May 12, 2026 11:30 PM – 11:30 PM'],
])('an appointment with %s', (_, minutes, text) => {
  expect(formatMeetingDate(new Date(2026, 4, 12, 23, 30), minutes)).toBe(text)
})

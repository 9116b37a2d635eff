import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone'

import {
  DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK,
  DATE_FORMAT_LOCALIZED_TIME,
  formatDate,
} from './dates'

dayjs.extend(timezone)

const MINUTE = 60_000

const formatSpan = (format: (date: number, pattern: string) => string, start: Date, minutes = 0) =>
  [
    format(start.getTime(), DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK),
    format(start.getTime() + minutes * MINUTE, DATE_FORMAT_LOCALIZED_TIME),
  ].join(' – ')

/** "Tue, May 12, 2026 10:30 AM – 11:00 AM" */
export const formatMeetingDate = (start: Date, duration?: number) =>
  formatSpan(formatDate, start, duration)

const isKnownZone = (timeZone: string) => {
  try {
    return Boolean(timeZone && Intl.DateTimeFormat('en', {timeZone}))
  } catch {
    return false
  }
}

/**
 * For messages between patients and their clinic: by its clock.
 * Where this device has another one, the text says which it is: "UTC+02:00".
 */
export const formatMeetingDateInClinic = (start: Date, duration = 0, timeZone = '') => {
  const inClinic = (date: number | Date) => dayjs(date).tz(timeZone)
  // The clinic's may be unknown to it, or to this device.
  if (!isKnownZone(timeZone) || inClinic(start).utcOffset() === dayjs(start).utcOffset()) {
    return formatMeetingDate(start, duration)
  }
  const format = (date: number, pattern: string) => inClinic(date).format(pattern)
  return `${formatSpan(format, start, duration)} (${inClinic(start).format('[UTC]Z')})`
}

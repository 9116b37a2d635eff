import {
  DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK,
  DATE_FORMAT_LOCALIZED_TIME,
  formatDate,
} from './dates'

const MINUTE = 60_000

/** "Tue, May 12, 2026 10:30 AM – 11:00 AM" */
export const formatMeetingDate = (start: Date, durationMinutes = 0) => {
  const end = start.getTime() + durationMinutes * MINUTE
  return [
    formatDate(start, DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK),
    formatDate(end, DATE_FORMAT_LOCALIZED_TIME),
  ].join(' – ')
}

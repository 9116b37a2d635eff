import dayjs from 'dayjs'
import localizedFormat from 'dayjs/plugin/localizedFormat'
import utc from 'dayjs/plugin/utc'

dayjs.extend(localizedFormat)
dayjs.extend(utc)

export const DATE_FORMAT_UTC = 'YYYY-MM-DD[T]HH:mm'
export const DATE_FORMAT_LOCAL = 'YYYY-MM-DD HH:mm'
export const DATE_FORMAT_YMD = 'YYYY-MM-DD'
export const DATE_FORMAT_DMY = 'DD-MM-YYYY'
export const DATE_FORMAT_HOURS_MINUTES = 'HH:mm'
export const DATE_FORMAT_LOCALIZED_TIME = 'LT'
export const DATE_FORMAT_LOCALIZED_SHORT_WITH_DAY_OF_WEEK = 'llll'

type Time = Date | string | number

export const formatDate = (date: Time, pattern: string) => dayjs(date).format(pattern)

/** Reads what a date field reports, in local time. */
export const parseDate = (text?: string) => (text ? dayjs(text).toDate() : undefined)

const isoDate = /^\d{4}-\d{2}-\d{2}([T ]\d{2}:\d{2}|$)/

/** 30 February would be read as 2 March. */
const isInCalendar = (text: string) =>
  text.startsWith(dayjs.utc(text.slice(0, 10)).format(DATE_FORMAT_YMD))

/** Gives a text that is no date back as it is. One without a time zone counts as local time or, if so, as UTC. */
export const formatIsoDate = (text: string, pattern: string, isUtc = false) => {
  if (!isoDate.test(text) || !isInCalendar(text)) return text
  return (isUtc ? dayjs.utc(text).local() : dayjs(text)).format(pattern)
}

export const formatTimeAsUTC = (date: Time) => dayjs(date).utc().format(DATE_FORMAT_UTC)

/** The same moment on this device, as a text that sorts by time. */
export const convertUTCTimeToLocal = (time: string) =>
  dayjs.utc(time).local().format(DATE_FORMAT_LOCAL)

export const toShortTimeString = (date: Time) => formatDate(date, DATE_FORMAT_LOCALIZED_TIME)

export const isToday = (date: Time) => dayjs(date).isSame(dayjs(), 'day')

export const isYesterday = (date: Time) => dayjs(date).isSame(dayjs().subtract(1, 'day'), 'day')

export const isTomorrow = (date: Time) => dayjs(date).isSame(dayjs().add(1, 'day'), 'day')

export const isSameMinute = (a: Time, b: Time) => dayjs(a).isSame(b, 'minute')

export const isSameDay = (a: Time, b: Time) => dayjs(a).isSame(b, 'day')

import type {Translate} from '@/core/translate'
import {DATE_FORMAT_YMD, formatDate, isToday, isYesterday, toShortTimeString} from './dates'

/** The day as one says it, or the date. */
export const dateToTitle = (date: Date | string, translate: Translate) => {
  if (isToday(date)) return translate('GENERIC_TODAY')
  return isYesterday(date) ? translate('GENERIC_YESTERDAY') : formatDate(date, DATE_FORMAT_YMD)
}

/** "Today 10:30 AM" */
export const formatTimestamp = (date: Date, translate: Translate) =>
  `${dateToTitle(date, translate)} ${toShortTimeString(date)}`

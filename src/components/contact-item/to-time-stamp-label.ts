import {DATE_FORMAT_YMD, formatDate, isToday, isYesterday, toShortTimeString} from '@/core/dates'
import type {Translate} from '@/core/translate'

export const toTimeStampLabel = (date: Date | string, translate: Translate) => {
  if (isToday(date)) return toShortTimeString(date)
  return isYesterday(date) ? translate('GENERIC_YESTERDAY') : formatDate(date, DATE_FORMAT_YMD)
}

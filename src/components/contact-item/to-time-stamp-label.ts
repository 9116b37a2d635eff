/*
 * Labels a moment of today with its clock time and any other with its day.
 */
import {dateToTitle} from '@/core/date-to-title'
import {isToday, toShortTimeString} from '@/core/dates'
import type {Translate} from '@/core/translate'

export const toTimeStampLabel = (date: Date | string, translate: Translate) =>
  isToday(date) ? toShortTimeString(date) : dateToTitle(date, translate)

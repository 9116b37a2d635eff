import {dateToTitle} from '@/core/text/date-to-title'
import {isToday, toShortTimeString} from '@/core/text/dates'
import type {Translate} from '@/core/translate'

export const toTimeStampLabel = (date: Date | string, translate: Translate) =>
  isToday(date) ? toShortTimeString(date) : dateToTitle(date, translate)

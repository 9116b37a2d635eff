import {dateToTitle} from '@/core/text/date-to-title'
import {toShortTimeString} from '@/core/text/dates'
import type {Translate} from '@/core/translate'

/** "Anna Maria Berg" is "Anna Maria B.". */
export const formatResolver = (name: string) => {
  const words = name.split(' ')
  const [initial = ''] = words.pop() ?? ''
  return [...words, `${initial}.`].join(' ')
}

export const formatResolutionTime = (date: Date, translate: Translate) =>
  `${dateToTitle(date, translate)} ${toShortTimeString(date)}`

/*
 * Turns appointments into the flat rows of a list, with a divider wherever a new day begins.
 * Sorting is a separate call that has to come first, because the mapping compares an appointment
 * only with the one before it.
 */
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {formatDate, isSameDay, isToday, isTomorrow} from '@/core/text/dates'
import type {Translate} from '@/core/translate'

export type MeetingListItem =
  | {type: 'meeting'; listKey: string; meeting: Meeting}
  | {type: 'divider'; listKey: string; displayDate: string}

/**
 * Sorts a copy, as sort works in place and would reorder the caller's array, which is React state
 * in useScheduledMeetings.
 */
export const sortMeetings = (meetings: Meeting[]) =>
  [...meetings].sort((a, b) => a.startDateTime.getTime() - b.startDateTime.getTime())

/** "Today, January 14, 2027" or, later on, "Monday, January 18, 2027". */
const displayDate = (start: Date, translate: Translate) => {
  // The square brackets keep the translated word literal; its letters would otherwise be read as
  // date tokens.
  if (isToday(start)) return formatDate(start, `[${translate('GENERIC_TODAY')}], LL`)
  if (isTomorrow(start)) return formatDate(start, `[${translate('GENERIC_TOMORROW')}], LL`)
  return formatDate(start, 'dddd, LL')
}

/** Sorted appointments, with a divider before each day's first. */
export const mapMeetingsToListItems = (meetings: Meeting[], translate: Translate) =>
  meetings.flatMap((meeting, index): MeetingListItem[] => {
    const {id = '', startDateTime} = meeting
    // Undefined for the first appointment, which therefore gets a divider.
    const previous = meetings[index - 1]
    const item = {type: 'meeting', listKey: id, meeting} as const
    if (previous && isSameDay(previous.startDateTime, startDateTime)) return [item]
    const divider = {
      type: 'divider',
      listKey: `separator-${startDateTime.toISOString()}`,
      displayDate: displayDate(startDateTime, translate),
    } as const
    return [divider, item]
  })

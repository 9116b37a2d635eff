import type {ScheduledMessage} from '@/api-clients/scheduling'
import {assertNonNull} from '@/core/assert'
import {DATE_FORMAT_LOCAL, formatDate, formatTimeAsUTC, parseDate} from '@/core/text/dates'
import {mergeTexts} from '@/core/text/merge-texts'

/** What a scheduled message is made of, as it is typed. */
export interface ScheduledWords {
  message: string
  /** Local, as the field shows it. Empty while that holds no date. */
  time: string
  readConfirmationRequired: boolean
}

export const newWords = (): ScheduledWords => ({
  message: '',
  time: formatDate(new Date(), DATE_FORMAT_LOCAL),
  readConfirmationRequired: false,
})

export const wordsOf = (stored: ScheduledMessage): ScheduledWords => ({
  message: stored.message,
  time: stored.scheduledTimestamp,
  readConfirmationRequired: stored.readConfirmationRequired,
})

/** Time goes on while the form is open. */
export const canSave = ({message, time}: ScheduledWords) => {
  const date = parseDate(time)
  return message.trim() !== '' && date !== undefined && date > new Date()
}

export const toRecord = ({message, time, readConfirmationRequired}: ScheduledWords) => ({
  message,
  readConfirmationRequired,
  scheduledTimestamp: formatTimeAsUTC(assertNonNull(parseDate(time))),
})

/** What to go on with when a colleague has changed the message meanwhile. What was left alone here follows it. */
export const bringTogether = (
  opened: ScheduledWords,
  mine: ScheduledWords,
  theirs: ScheduledWords,
): ScheduledWords => ({
  message: mergeTexts({from: opened.message, mine: mine.message, stored: theirs.message}),
  time: mine.time === opened.time ? theirs.time : mine.time,
  readConfirmationRequired:
    mine.readConfirmationRequired === opened.readConfirmationRequired
      ? theirs.readConfirmationRequired
      : mine.readConfirmationRequired,
})

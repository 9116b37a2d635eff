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

/** What is made of a message that waits for its time, and what it was when the change began. */
export interface ScheduledChange extends ScheduledWords {
  opened?: ScheduledMessage
}

export const changeOf = (opened: ScheduledMessage): ScheduledChange => ({
  message: opened.message,
  time: opened.scheduledTimestamp,
  readConfirmationRequired: opened.readConfirmationRequired,
  opened,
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
  theirs: ScheduledChange,
): ScheduledChange => ({
  opened: theirs.opened,
  message: mergeTexts({from: opened.message, mine: mine.message, stored: theirs.message}),
  time: mine.time === opened.time ? theirs.time : mine.time,
  readConfirmationRequired:
    mine.readConfirmationRequired === opened.readConfirmationRequired
      ? theirs.readConfirmationRequired
      : mine.readConfirmationRequired,
})

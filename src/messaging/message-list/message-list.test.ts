import type {Translate} from '@/core/translate'
import type {Message} from '@/state/records/message'
import {getDividerTitle} from './divider-title'
import {findOldestToKeep} from './find-oldest-to-keep'

const translate = ((key: string) => key) as Translate
const at = (daysAgo: number, hour = 12) => {
  const time = new Date()
  time.setDate(time.getDate() - daysAgo)
  time.setHours(hour)
  return {createdAt: time.toISOString()} as Message
}

test.each([
  ['the first of today', at(0), at(1), 'GENERIC_TODAY'],
  ['the second of today', at(0, 13), at(0), undefined],
  ['the first of yesterday', at(1), at(2), 'GENERIC_YESTERDAY'],
  ['an older day', at(2), at(9), expect.stringMatching(/^\d{4}-\d\d-\d\d$/)],
  ['the oldest that is loaded', at(0), undefined, undefined],
])('above %s stands its day, if it is the first of it', (_, message, older, title) => {
  expect(getDividerTitle(translate, message, older)).toEqual(title)
})

const rows = (from: number, to: number) =>
  Array.from({length: to - from + 1}, (_, index) => ({index: from + index}))

// 40 messages, the oldest at 0.
test.each([
  ['an older message has left the view', rows(36, 39), [{index: 35}], 31],
  ['only 30 lie above', rows(30, 35), [{index: 29}], undefined],
  ['a newer message has left it', rows(31, 35), [{index: 36}], undefined],
  ['nothing is visible', [], [{index: 35}], undefined],
])('far messages are forgotten only when they are many: %s', (_, viewableItems, changed, kept) => {
  expect(findOldestToKeep({viewableItems, changed})).toBe(kept)
})

import type {Translate} from '@/core/translate'
import type {Message} from '@/state/records/message'
import {getDividerTitle} from './divider-title'
import {findOldestToKeep} from './find-oldest-to-keep'

const translate = ((key: string) => key) as Translate
const at = (day: number, hour = 12) =>
  ({createdAt: new Date(2027, 0, day, hour).toISOString()}) as Message

beforeEach(() => {
  vi.useFakeTimers({now: new Date(2027, 0, 19, 14), toFake: ['Date']})
})

test.each([
  ['the first of today', at(19), at(18), 'GENERIC_TODAY'],
  ['the second of today', at(19, 13), at(19), undefined],
  ['the first of yesterday', at(18), at(17), 'GENERIC_YESTERDAY'],
  ['an older day', at(17), at(10), '2027-01-17'],
  ['the oldest that is loaded', at(19), undefined, undefined],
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

/*
 * Checks sorting and grouping together, on a shuffled list and with a translator that returns its
 * key.
 */
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {mapMeetingsToListItems, sortMeetings} from './list-items'

test('appointments are listed by their start, under one heading for each day', () => {
  // Only Date is faked, which is enough to make the 14th today and the 15th tomorrow.
  vi.useFakeTimers({now: new Date(2027, 0, 14, 10), toFake: ['Date']})
  const meeting = (id: string, day: number, hour: number) =>
    ({id, startDateTime: new Date(2027, 0, day, hour)}) as Meeting
  // The one at hour 0 on the 15th tests the boundary: it must get a heading of its own, one hour
  // after 'late'.
  const meetings = [
    meeting('monday', 18, 9),
    meeting('late', 14, 23),
    meeting('early', 14, 8),
    meeting('tomorrow', 15, 0),
  ]
  const items = mapMeetingsToListItems(sortMeetings(meetings), key => key)
  expect(items.map(item => (item.type === 'divider' ? item.displayDate : item.listKey))).toEqual([
    'GENERIC_TODAY, January 14, 2027',
    'early',
    'late',
    'GENERIC_TOMORROW, January 15, 2027',
    'tomorrow',
    'Monday, January 18, 2027',
    'monday',
  ])
})

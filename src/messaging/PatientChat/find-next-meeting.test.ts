/*
 * Checks that findNextMeeting picks the earliest unfinished meeting with the patient's number
 * among its guests, and otherwise finds nothing.
 */
import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {findNextMeeting} from './find-next-meeting'

const number = '+46701234567'
/**
 * Another guest comes first, so a match has to look past the first one. Months count from zero in
 * Date: 4 is May.
 */
const meeting = (day: number, phoneNumber?: string, status?: Meeting['status']): Meeting => ({
  title: `on day ${day}`,
  startDateTime: new Date(2030, 4, day),
  guests: [{phoneNumber: '+46709999999'}, {phoneNumber}],
  status,
})

// A row without a title expects no meeting. In the last one neither guest nor patient has a
// number, and two missing numbers must not count as a match.
test.each<[string, Meeting[], string, string?]>([
  ['the earliest of two', [meeting(3, number), meeting(2, number)], number, 'on day 2'],
  ['none of those that are over', [meeting(2, number, 'MEETING_FINISHED')], number],
  ['none of other patients', [meeting(2)], number],
  ['none of guests without a number for a patient without one', [meeting(2, '')], ''],
])('the next meeting is %s', (_, meetings, phoneNumber, title) => {
  expect(findNextMeeting(meetings, phoneNumber)?.title).toBe(title)
})

/*
 * Checks which texts name a meeting, by a bare id or by a link.
 */
import {meetingHostname} from '@/core/settings/environment'
import {extractMeetingIdFromText} from './meeting-id-in-text'

const link = `https://${meetingHostname()}/abcd-efgh-ijkl`

// The "m" behind the id leaves no word boundary there, so the longer word is not taken for a
// meeting.
test.each([
  ['abcd-efgh-ijkl', {meetingId: 'abcd-efgh-ijkl', hitType: 'bareId'}],
  [`Join me: ${link}!`, {meetingId: 'abcd-efgh-ijkl', hitType: 'meetingLink'}],
  [
    `${link}/p9x`,
    {meetingId: 'abcd-efgh-ijkl', personalInvitationId: 'p9x', hitType: 'meetingLink'},
  ],
  [`${link}m`, undefined],
  ['ABCD-EFGH-IJKL', undefined],
  ['https://elsewhere.example/abcd-efgh-ijkl', undefined],
])('the meeting that "%s" names', (text, meeting) => {
  // toEqual passes over the undefined invitation id of plain links.
  expect(extractMeetingIdFromText(text)).toEqual(meeting)
})

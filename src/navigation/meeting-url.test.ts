import {pathOf, testMeetingUrl} from './meeting-url'

test.each([
  ['https://meet.example/abcd-efgh-ijkl?a=1#b', {meetingId: 'abcd-efgh-ijkl'}],
  [
    'https://meet.example/abcd-efgh-ijkl/x9Y_2',
    {meetingId: 'abcd-efgh-ijkl', personalInvitationId: 'x9Y_2'},
  ],
  ['https://meet.example/abcd-efgh-ijkl/', undefined],
  ['https://meet.example/abc-efgh-ijkl', undefined],
  ['https://meet.example/abcd-efgh-ijkl/x-y', undefined],
  ['zuvo://abcd-efgh-ijkl', undefined],
  ['not a link', undefined],
])('the meeting that "%s" leads to', (url, ids) => {
  expect(testMeetingUrl(url)).toEqual(ids)
})

test.each([
  ['https://app.example/pro/contacts?a=1', '/pro/contacts'],
  ['zuvo://settings', '/settings'],
  ['zuvo://tasks/edit/42', '/tasks/edit/42'],
  ['not a link', ''],
])('%s opens "%s"', (url, path) => {
  expect(pathOf(url)).toBe(path)
})

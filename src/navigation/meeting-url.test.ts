import {testMeetingUrl} from './meeting-url'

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
])('%s', (url, ids) => {
  expect(testMeetingUrl(url)).toEqual(ids)
})

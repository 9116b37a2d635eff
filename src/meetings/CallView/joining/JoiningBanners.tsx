/*
 * Lists the banners that tell why somebody didn't get into a call. Which of them appears is
 * decided elsewhere: `joinCall` returns a message key, `useJoiningModal` dispatches it, and the
 * entry with that key has the text and the look. The entries marked `stays` are those that
 * `joinCall` also refuses with `stays`, so both have to change together. Otherwise the screen
 * could close under a lasting banner, or stay open after the banner has gone.
 */
import type {MeetingPublicDetails} from '@/api-clients/meetings/MeetingApi'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {isWeb} from '@/core/device/platform'
import {
  SYSTEM_MESSAGE_JOIN_MEETING_ELSEWHERE,
  SYSTEM_MESSAGE_JOIN_MEETING_ERROR,
  SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED,
  SYSTEM_MESSAGE_JOIN_MEETING_FULL,
  SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED,
  SYSTEM_MESSAGE_JOIN_MEETING_REJECTED,
  SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS,
} from '@/core/settings/system-message-keys'
import {formatMeetingDate} from '@/core/text/format-meeting-date'

/** Why joining isn't possible. The first three pass while the person is on the way out. */
export function JoiningBanners({meeting}: {meeting?: MeetingPublicDetails}) {
  // Undefined until the meeting's details have loaded. As loading may fail, a banner can be asked
  // for before there is a time.
  const time = meeting && formatMeetingDate(meeting.startDateTime, meeting.expectedDurationMinutes)
  return (
    <Banners
      facts={{time}}
      items={[
        errorBanner(SYSTEM_MESSAGE_JOIN_MEETING_ERROR, 'SCHEDULED_MEETINGS_JOIN_GENERIC_ERROR'),
        errorBanner(SYSTEM_MESSAGE_JOIN_MEETING_REJECTED, 'SCHEDULED_MEETINGS_JOIN_REJECTED'),
        errorBanner(SYSTEM_MESSAGE_JOIN_MEETING_FULL, 'SCHEDULED_MEETINGS_JOIN_FULL'),
        {
          messageKey: SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS,
          text: isWeb
            ? 'SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS_WEB'
            : 'SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS',
          look: 'error',
          stays: true,
        },
        {
          messageKey: SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED,
          text: 'SCHEDULED_MEETINGS_NOT_STARTED_FORMATTED_WITH_TIME_ERROR',
          look: 'warning',
          stays: true,
        },
        {
          messageKey: SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED,
          text: 'SCHEDULED_MEETINGS_EXPIRED_ERROR',
          look: 'error',
          stays: true,
        },
        {
          messageKey: SYSTEM_MESSAGE_JOIN_MEETING_ELSEWHERE,
          text: 'SCHEDULED_MEETINGS_JOIN_ELSEWHERE',
          look: 'warning',
          stays: true,
        },
      ]}
    />
  )
}

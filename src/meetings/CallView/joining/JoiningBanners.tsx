import {StyleSheet} from 'react-native'

import type {MeetingPublicDetails} from '@/api-clients/meetings'
import {FormattedText} from '@/components/FormattedText'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {isWeb} from '@/core/device/platform'
import {
  SYSTEM_MESSAGE_JOIN_MEETING_ERROR,
  SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED,
  SYSTEM_MESSAGE_JOIN_MEETING_FULL,
  SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED,
  SYSTEM_MESSAGE_JOIN_MEETING_REJECTED,
  SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS,
} from '@/core/settings/system-message-keys'
import {formatMeetingDate} from '@/core/text/format-meeting-date'
import {DravonelBlack} from '@/core/theme/colors'
import {LargeBodyText} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {CornerTop} from '../call-measures'

/** These hide themselves, while the person is on the way out. */
const errors = {
  [SYSTEM_MESSAGE_JOIN_MEETING_ERROR]: 'SCHEDULED_MEETINGS_JOIN_GENERIC_ERROR',
  [SYSTEM_MESSAGE_JOIN_MEETING_REJECTED]: 'SCHEDULED_MEETINGS_JOIN_REJECTED',
  [SYSTEM_MESSAGE_JOIN_MEETING_FULL]: 'SCHEDULED_MEETINGS_JOIN_FULL',
  [SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS]: isWeb
    ? 'SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS_WEB'
    : 'SYSTEM_MESSAGE_VIDEO_CALL_NO_PERMISSIONS',
}

/** Why joining isn't possible. */
export function JoiningBanners({meeting}: {meeting?: MeetingPublicDetails}) {
  const translate = useTranslate()
  const time = meeting
    ? formatMeetingDate(meeting.startDateTime, meeting.expectedDurationMinutes)
    : ''
  return (
    <>
      {Object.entries(errors).map(([key, text]) => (
        <SystemMessage
          key={key}
          messageKey={key}
          message={translate(text)}
          customHeaderTop={CornerTop + 50}
          error
        />
      ))}
      <SystemMessage messageKey={SYSTEM_MESSAGE_JOIN_MEETING_NOT_STARTED} warning sticky>
        <FormattedText
          text={translate('SCHEDULED_MEETINGS_NOT_STARTED_FORMATTED_WITH_TIME_ERROR', {time})}
          formatMap={{strong: {style: styles.strong}}}
          style={styles.text}
        />
      </SystemMessage>
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_JOIN_MEETING_EXPIRED}
        message={translate('SCHEDULED_MEETINGS_EXPIRED_ERROR')}
        error
        sticky
      />
    </>
  )
}

const styles = StyleSheet.create({
  text: {
    fontFamily: 'opensans-regular',
    fontSize: LargeBodyText,
    lineHeight: 24,
    textAlign: 'center',
    color: DravonelBlack,
  },
  strong: {fontFamily: 'opensans-semibold'},
})

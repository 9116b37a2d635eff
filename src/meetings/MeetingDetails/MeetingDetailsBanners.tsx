import {SystemMessage} from '@/components/overlays/SystemMessage'
import {
  SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR,
  SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'

export function MeetingDetailsBanners() {
  const translate = useTranslate()
  return (
    <>
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED}
        message={translate('SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED')}
        dissolveAfter={2_000}
        info
      />
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR}
        message={translate('SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR')}
        error
      />
      <SystemMessage
        messageKey={SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR}
        message={translate('SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR')}
        error
      />
    </>
  )
}

/*
 * Draws the system messages that concern a meeting's details as banners: one notice and two
 * errors.
 */
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR,
  SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR,
  SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED,
} from '@/core/settings/system-message-keys'

/**
 * A message that useMeetingDetails dispatches needs its key in this list to be drawn by these
 * banners. The notice is the only entry here with a time after which it dissolves.
 */
const banners: Banner[] = [
  {
    messageKey: SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED,
    text: 'SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED',
    look: 'info',
    dissolveAfter: 2_000,
  },
  errorBanner(
    SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR,
    'SYSTEM_MESSAGE_DELETE_MEETING_GENERIC_ERROR',
  ),
  errorBanner(
    SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR,
    'SYSTEM_MESSAGE_DELETE_MEETING_PARTICIPANTS_IN_MEETING_ERROR',
  ),
]

export const MeetingDetailsBanners = () => <Banners items={banners} />

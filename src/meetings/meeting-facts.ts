import type {Meeting, MeetingGuest} from '@/api-clients/meetings/MeetingApi'

/** People may join now, or are all in the call. */
export const isOngoing = ({status}: Pick<Meeting, 'status'>) =>
  status === 'MEETING_AVAILABLE_FOR_JOINING' || status === 'MEETING_FULL'

/** The server gives a blank for somebody without a name. */
export const formatParticipantName = ({name, phoneNumber}: MeetingGuest) =>
  name?.trim() || phoneNumber || ''

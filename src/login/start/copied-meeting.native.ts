import {getStringAsync} from 'expo-clipboard'

import {getPublicMeetingDetails} from '@/backend/meetings'
import {trackGuestCallMeetingLinkOnClipboard} from '@/backend/trackers'
import {logger} from '@/core/logger'
import {extractMeetingIdFromText} from '@/core/meeting-id-in-text'

/** The meeting whose id or link the person has copied, if it is open for joining. */
export const findCopiedMeeting = async () => {
  const meeting = extractMeetingIdFromText((await getStringAsync()).trim())
  if (!meeting) return
  const {meetingId, personalInvitationId, hitType} = meeting
  trackGuestCallMeetingLinkOnClipboard()
  const found = hitType === 'bareId' ? 'matches a meeting id' : 'contains a meeting link'
  logger.info(`clipboard ${found} ${meetingId}`)

  const {status} = await getPublicMeetingDetails(meetingId)
  if (status === 'MEETING_AVAILABLE_FOR_JOINING') return {meetingId, personalInvitationId}
  logger.info(`meeting ${meetingId} not available now: ${status}`)
}

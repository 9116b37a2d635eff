/*
 * Looks for a meeting in the clipboard's text, asks the backend for its status, and answers its
 * ids only when it can be joined now.
 */
import {getStringAsync} from 'expo-clipboard'
import {trackGuestCallMeetingLinkOnClipboard} from '@/backend/analytics/trackers'
import {getPublicMeetingDetails} from '@/backend/meetings/meetings'
import {logger} from '@/core/logger'
import {extractMeetingIdFromText} from '@/core/text/meeting-id-in-text'

/** The meeting whose id or link the person has copied, if it is open for joining. */
export const findCopiedMeeting = async () => {
  const meeting = extractMeetingIdFromText((await getStringAsync()).trim())
  // Text without a meeting ends here, before anything is tracked, logged or requested.
  if (!meeting) return
  const {meetingId, personalInvitationId, hitType} = meeting
  trackGuestCallMeetingLinkOnClipboard()
  const found = hitType === 'bareId' ? 'matches a meeting id' : 'contains a meeting link'
  logger.info(`clipboard ${found} ${meetingId}`)

  const {status} = await getPublicMeetingDetails({id: meetingId})
  // Any other status is logged and answers undefined, the same as no meeting.
  if (status === 'MEETING_AVAILABLE_FOR_JOINING') return {meetingId, personalInvitationId}
  logger.info(`meeting ${meetingId} not available now: ${status}`)
}

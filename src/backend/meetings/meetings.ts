import {ConfigurationApi} from '@/api-clients/meetings/ConfigurationApi'
import {InvitationsApi} from '@/api-clients/meetings/InvitationsApi'
import {JoiningRequestApi} from '@/api-clients/meetings/JoiningRequestApi'
import {MeetingApi} from '@/api-clients/meetings/MeetingApi'
import {createClient} from '@/backend/http/create-client'

// `tokenSubject` is the user on whose behalf a call is made.

export const {
  createMeeting: sendMeeting,
  deleteMeeting,
  getMeetingDetails,
  getMyMeetings,
  getMyMeetingsAvailability,
  getPublicMeetingDetails,
  rateMeeting,
} = createClient(MeetingApi)

export const {
  acceptOrRejectJoiningRequest,
  getJoiningRequest,
  getMeetingJoiningRequests,
  joinMeeting,
} = createClient(JoiningRequestApi)

export const {getConfiguration} = createClient(ConfigurationApi)

export const {getMeetingDetailsForPersonalLink: getPersonalMeetingInvitationInformation} =
  createClient(InvitationsApi)

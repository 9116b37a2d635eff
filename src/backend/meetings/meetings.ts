import {
  ConfigurationApi,
  InvitationsApi,
  JoiningRequestApi,
  MeetingApi,
} from '@/api-clients/meetings'
import {createClient} from '@/backend/http/create-client'

// `tokenSubject` is the user on whose behalf a call is made.

export const {
  createMeeting,
  deleteMeeting,
  getMeetingDetails,
  getMyMeetings,
  getMyMeetingsAvailability: checkMeetingAvailability,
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

import {ConfigurationApi} from '@/api-clients/meetings/ConfigurationApi'
import {InvitationsApi} from '@/api-clients/meetings/InvitationsApi'
import {JoiningRequestApi} from '@/api-clients/meetings/JoiningRequestApi'
import {MeetingApi, type MeetingCreationRequest} from '@/api-clients/meetings/MeetingApi'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {isSameMinute} from '@/core/text/dates'

// `tokenSubject` is the user on whose behalf a call is made.

const meetingApi = createClient(MeetingApi)

export const {
  deleteMeeting,
  getMeetingDetails,
  getMyMeetings,
  getMyMeetingsAvailability: checkMeetingAvailability,
  getPublicMeetingDetails,
  rateMeeting,
} = meetingApi

interface NewMeeting extends Omit<MeetingCreationRequest, 'startDateTime'> {
  tokenSubject: string
  organizationUuid: string
  /** Without one it begins now. */
  startDateTime?: Date
}

/** Invites its guests, too: a second one would send them a second link. */
export const createMeeting = ({
  tokenSubject,
  organizationUuid,
  startDateTime,
  patientInviteWebPageUrl,
  ...meeting
}: NewMeeting) => {
  const owner = {tokenSubject, organizationUuid}
  return createOnceOld({
    content: {...owner, ...meeting, startDateTime},
    find: async ({firstTry}) =>
      (await getMyMeetings(owner)).find(
        ({title, myRole, startDateTime: start}) =>
          title === meeting.title &&
          myRole === 'OWNER' &&
          (startDateTime ? isSameMinute(start, startDateTime) : start >= firstTry),
      ),
    create: () =>
      meetingApi.createMeeting({
        ...owner,
        meetingCreationRequest: {
          ...meeting,
          patientInviteWebPageUrl,
          startDateTime: startDateTime ?? new Date(),
        },
      }),
  })
}

export const {
  acceptOrRejectJoiningRequest,
  getJoiningRequest,
  getMeetingJoiningRequests,
  joinMeeting,
} = createClient(JoiningRequestApi)

export const {getConfiguration} = createClient(ConfigurationApi)

export const {getMeetingDetailsForPersonalLink: getPersonalMeetingInvitationInformation} =
  createClient(InvitationsApi)

import {
  type CalendarSettings,
  CalendarSettingsApi,
  ConfigurationApi,
  GuestApi,
  type GuestInvitation,
  InvitationsApi,
  JoiningRequestApi,
  MeetingApi,
  type MeetingCreationRequest,
  type MeetingRatingRequest,
} from '@/api-clients/meetings'
import {createClient} from '@/backend/http/create-client'

const meetingApi = createClient(MeetingApi)
const guestApi = createClient(GuestApi)
const joiningRequestApi = createClient(JoiningRequestApi)
const configurationApi = createClient(ConfigurationApi)
const calendarSettingsApi = createClient(CalendarSettingsApi)
const invitationsApi = createClient(InvitationsApi)

// `tokenSubject` is the user on whose behalf the call is made.

export const checkMeetingAvailability = (
  tokenSubject: string,
  organizationUuid: string,
  time: {startDateTime: Date; expectedDurationMinutes: number},
) => meetingApi.getMyMeetingsAvailability({tokenSubject, organizationUuid, ...time})

export const createMeeting = (
  tokenSubject: string,
  organizationUuid: string,
  meetingCreationRequest: MeetingCreationRequest,
) => meetingApi.createMeeting({tokenSubject, organizationUuid, meetingCreationRequest})

export const deleteMeeting = (tokenSubject: string, id: string) =>
  meetingApi.deleteMeeting({tokenSubject, id})

export const getMyMeetings = (tokenSubject: string, organizationUuid: string) =>
  meetingApi.getMyMeetings({tokenSubject, organizationUuid})

export const getMeetingDetails = (tokenSubject: string, id: string) =>
  meetingApi.getMeetingDetails({tokenSubject, id})

export const getPublicMeetingDetails = (id: string) => meetingApi.getPublicMeetingDetails({id})

export const rateMeeting = (
  meetingId: string,
  participantId: string,
  meetingRatingRequest: MeetingRatingRequest,
) => meetingApi.rateMeeting({meetingId, participantId, meetingRatingRequest})

export const updateParticipants = (
  meetingId: string,
  tokenSubject: string,
  organizationIds = '',
  newGuests: GuestInvitation[] = [],
  toBeRemoved: string[] = [],
) =>
  guestApi.patchMeetingGuests({
    meetingId,
    tokenSubject,
    organizationIds,
    meetingGuestsPatch: {newGuests, toBeRemoved},
  })

export const joinMeeting = (
  id: string,
  name: string,
  gRecaptchaResponse?: string,
  personalInvitationId?: string,
) =>
  joiningRequestApi.joinMeeting({
    id,
    meetingJoiningRequest: {name, personalInvitationId},
    gRecaptchaResponse,
  })

export const getJoiningRequest = (
  meetingId: string,
  participantId: string,
  joiningRequestToken: string,
) => joiningRequestApi.getJoiningRequest({meetingId, participantId, joiningRequestToken})

export const getMeetingJoiningRequests = (id: string) =>
  joiningRequestApi.getMeetingJoiningRequests({id})

export const acceptOrRejectJoiningRequest = (
  meetingId: string,
  participantId: string,
  accepted: boolean,
) =>
  joiningRequestApi.acceptOrRejectJoiningRequest({
    meetingId,
    participantId,
    meetingJoiningRequestAcceptance: {accepted},
  })

export const getConfiguration = (countryCode: string) =>
  configurationApi.getConfiguration({countryCode})

export const getCalendarSettings = (
  organizationUuid: string,
  organizationRepresentativeUuid: string,
) => calendarSettingsApi.getCalendarSettings({organizationUuid, organizationRepresentativeUuid})

export const saveCalendarSettings = (
  organizationUuid: string,
  organizationRepresentativeUuid: string,
  calendarSettings: CalendarSettings,
) =>
  calendarSettingsApi.saveCalendarSettings({
    organizationUuid,
    organizationRepresentativeUuid,
    calendarSettings,
  })

/** Counts the appointments that the new settings would affect. */
export const validateCalendarSettings = (
  organizationUuid: string,
  organizationRepresentativeUuid: string,
  calendarSettings: CalendarSettings,
) =>
  calendarSettingsApi.validateCalendarSettings({
    organizationUuid,
    organizationRepresentativeUuid,
    calendarSettings,
  })

export const getPersonalMeetingInvitationInformation = (
  meetingId: string,
  personalInvitationId: string,
) => invitationsApi.getMeetingDetailsForPersonalLink({meetingId, personalInvitationId})

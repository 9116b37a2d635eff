/*
 * Creates, lists, reads, rates and deletes meetings, and defines meeting models that other clients
 * share. The calls for an organizer carry the access token and a `tokenSubject` header; the public
 * details and the ratings take neither. The models are built from those of the bookings,
 * configuration and guest clients, which therefore load first. `InvitationDecisionEnum` is
 * imported as a type alone, because `InvitationsApi` needs `MeetingPublicDetails` at load time and
 * a real import back would close a cycle.
 */
import {
  dateTime,
  listOf,
  model,
  number,
  optional,
  plain,
  text,
  untouched,
  type ValueOf,
} from '../codec'
import {createApi, inBody, inHeader, inQuery, operation, publicOperation} from '../operation'
import {Timeslot} from './BookingsApi'
import {MeetingConfiguration} from './ConfigurationApi'
import {GuestInvitation} from './GuestApi'
import type {InvitationDecisionEnum} from './InvitationsApi'

export type MeetingStatus =
  'MEETING_NOT_YET_STARTED' | 'MEETING_AVAILABLE_FOR_JOINING' | 'MEETING_FULL' | 'MEETING_FINISHED'

export type MeetingParticipantRole = 'OWNER' | 'PARTICIPANT'
export type GuestRoleEnum = 'IND' | 'REP' | 'EXTERNAL'

/**
 * No response yet has its own value, `NOT_RESPONDED`, but `invitationStatus` may also be missing,
 * so code must cope with both.
 */
export const MeetingGuest = model({
  name: optional(text),
  phoneNumber: optional(text),
  personalLink: optional(text),
  invitationStatus: optional(plain<InvitationDecisionEnum>()),
  guestRole: optional(plain<GuestRoleEnum>()),
  ...untouched('id'),
})
export type MeetingGuest = ValueOf<typeof MeetingGuest>

export const MeetingOwner = model({firstName: optional(text), lastName: optional(text)})
export type MeetingOwner = ValueOf<typeof MeetingOwner>

/**
 * Created meetings, single ones and the list all come in this form. `startDateTime` and `title`
 * are required, but even `id` and `status` may be missing, so check them before building a further
 * call from them.
 */
export const Meeting = model({
  id: optional(text),
  startDateTime: dateTime,
  title: text,
  expectedDurationMinutes: optional(number),
  link: optional(text),
  guests: optional(listOf(MeetingGuest)),
  myRole: optional(plain<MeetingParticipantRole>()),
  status: optional(plain<MeetingStatus>()),
  owner: optional(MeetingOwner),
  affectedTimeslots: optional(listOf(Timeslot)),
  ...untouched('meetingFull'),
})
export type Meeting = ValueOf<typeof Meeting>

/**
 * Unlike `Meeting`, this has no guest list, and it can bring the `MeetingConfiguration` along,
 * which otherwise takes a call of its own by country.
 */
export const MeetingPublicDetails = model({
  organizationId: optional(text),
  startDateTime: dateTime,
  expectedDurationMinutes: optional(number),
  bookingBy: optional(plain<'PRO' | 'PATIENT'>()),
  status: optional(plain<MeetingStatus>()),
  meetingConfiguration: optional(MeetingConfiguration),
  ...untouched(
    'id',
    'organizationName',
    'representativeName',
    'link',
    'meetingFull',
    'countryCode',
    'profileImageUrl',
    'digitalDoorUrl',
  ),
})
export type MeetingPublicDetails = ValueOf<typeof MeetingPublicDetails>

/**
 * `guests` takes the same `GuestInvitation` as `patchMeetingGuests`, so a change to that model
 * alters both requests.
 */
export const MeetingCreationRequest = model({
  timezoneOffset: optional(number),
  startDateTime: dateTime,
  title: text,
  expectedDurationMinutes: optional(number),
  guests: optional(listOf(GuestInvitation)),
  patientInviteWebPageUrl: optional(text),
  ...untouched('origin'),
})
export type MeetingCreationRequest = ValueOf<typeof MeetingCreationRequest>

/**
 * An answer without a date names no existing meeting.
 */
export const MeetingAvailabilityResult = model({existingMeetingDateTime: optional(dateTime)})
export type MeetingAvailabilityResult = ValueOf<typeof MeetingAvailabilityResult>

export const MeetingRatingRequest = model({
  rating: number,
  feedback: optional(text),
  clientInfo: optional(text),
  osInfo: optional(text),
  browserInfo: optional(text),
})
export type MeetingRatingRequest = ValueOf<typeof MeetingRatingRequest>

const MeetingRatingResponse = model(untouched('status'))

/**
 * Optional query values that are left out don't appear in the address: with a duration of 30 and
 * no start, `getMyMeetingsAvailability` asks for
 * `/meetings/availability?expectedDurationMinutes=30`. `deleteMeeting` also resolves when the
 * meeting is already gone.
 */
export class MeetingApi extends createApi({
  createMeeting: operation(
    'POST /meetings',
    {
      tokenSubject: inHeader,
      organizationUuid: inHeader,
      meetingCreationRequest: optional(inBody(MeetingCreationRequest)),
    },
    Meeting,
  ),
  deleteMeeting: operation('DELETE /meetings/{id}', {tokenSubject: inHeader}),
  getMeetingDetails: operation(
    'GET /meetings/{id}',
    {tokenSubject: inHeader, organizationIds: optional(inHeader)},
    Meeting,
  ),
  getMyMeetings: operation(
    'GET /meetings',
    {tokenSubject: inHeader, organizationUuid: inHeader},
    listOf(Meeting),
  ),
  getMyMeetingsAvailability: operation(
    'GET /meetings/availability',
    {
      tokenSubject: inHeader,
      organizationUuid: inHeader,
      startDateTime: optional(inQuery(dateTime)),
      expectedDurationMinutes: optional(inQuery(number)),
    },
    MeetingAvailabilityResult,
  ),
  getPublicMeetingDetails: publicOperation('GET /meetings/{id}/public', {}, MeetingPublicDetails),
  rateMeeting: publicOperation(
    'POST /meetings/{meetingId}/ratings/{participantId}',
    {meetingRatingRequest: optional(inBody(MeetingRatingRequest))},
    MeetingRatingResponse,
  ),
}) {}

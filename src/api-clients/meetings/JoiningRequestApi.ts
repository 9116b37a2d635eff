/*
 * Handles the waiting room of a meeting. `joinMeeting` files a request and answers with its state,
 * the guest follows it with `getJoiningRequest` or withdraws it with `deleteJoiningRequest`, and
 * the host lists the requests and decides on them. The guest's follow-up calls go without a token,
 * the host's with one.
 */
import {flag, listOf, model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, inQuery, operation, publicOperation} from '../operation'

export type MeetingJoiningStatus = 'PENDING' | 'ACCEPTED' | 'REJECTED' | 'REJECTED_BY_FULL_MEETING'
const MeetingJoiningStatus = plain<MeetingJoiningStatus>()

/**
 * `getJoiningRequest` requires `participantId` and `joiningRequestToken`, yet both are optional
 * here: passing on a missing one throws `RequiredError`.
 */
export const MeetingJoiningInfo = model({
  participantId: optional(text),
  status: MeetingJoiningStatus,
  videoSession: optional(model({videoSessionId: optional(text), videoToken: optional(text)})),
  joiningRequestToken: optional(text),
  ...untouched('name'),
})
export type MeetingJoiningInfo = ValueOf<typeof MeetingJoiningInfo>

/** Somebody who waits for the host to let them in. */
export const MeetingJoiningRequester = model({
  participantId: optional(text),
  name: optional(text),
  status: MeetingJoiningStatus,
})
export type MeetingJoiningRequester = ValueOf<typeof MeetingJoiningRequester>

const MeetingJoiningRequest = model({
  name: text,
  personalInvitationId: optional(text),
  ...untouched('timezone'),
})
/**
 * One PATCH serves both decisions: true lets the requester in, false turns them down.
 */
const MeetingJoiningRequestAcceptance = model({accepted: flag})

/**
 * The meeting's id is called `id` in two routes and `meetingId` in the others, and callers must
 * use the route's own name. A 404 on `deleteJoiningRequest` counts as done, so withdrawing twice
 * doesn't fail.
 */
export class JoiningRequestApi extends createApi({
  acceptOrRejectJoiningRequest: operation(
    'PATCH /meetings/{meetingId}/joining-requests/{participantId}',
    {
      organizationIds: optional(inHeader),
      meetingJoiningRequestAcceptance: optional(inBody(MeetingJoiningRequestAcceptance)),
    },
  ),
  deleteJoiningRequest: publicOperation(
    'DELETE /meetings/{meetingId}/joining-requests/{participantId}',
    {},
  ),
  getJoiningRequest: publicOperation(
    'GET /meetings/{meetingId}/joining-requests/{participantId}',
    {joiningRequestToken: inQuery(text)},
    MeetingJoiningInfo,
  ),
  getMeetingJoiningRequests: operation(
    'GET /meetings/{id}/joining-requests',
    {organizationIds: optional(inHeader)},
    listOf(MeetingJoiningRequester),
  ),
  joinMeeting: operation(
    'POST /meetings/{id}/joining-requests',
    {
      tokenSubject: optional(inHeader),
      organizationIds: optional(inHeader),
      gRecaptchaResponse: optional({...inHeader, headerName: 'g-recaptcha-response'}),
      timeZone: optional(inHeader),
      meetingJoiningRequest: optional(inBody(MeetingJoiningRequest)),
    },
    MeetingJoiningInfo,
  ),
}) {}

/*
 * Reads a workspace's timeslots and books one of them. `timeslots` is public and goes out without
 * a token, while `bookTimeslot` is a POST that takes the access token and isn't repeated by
 * `askAgain`.
 */
import {
  date,
  dateTime,
  listOf,
  model,
  optional,
  plain,
  text,
  untouched,
  type ValueOf,
} from '../codec'
import {createApi, inBody, inQuery, operation, publicOperation} from '../operation'

export type TimeslotStatusEnum = 'BOOKED' | 'FREE' | 'NOT_AVAILABLE'

export const Timeslot = model({
  startDateTime: optional(text),
  status: optional(plain<TimeslotStatusEnum>()),
  ...untouched('durationMinutes'),
})
export type Timeslot = ValueOf<typeof Timeslot>

const TimeslotBookingRequest = model({
  startDateTime: dateTime,
  ...untouched(
    'individualUuid',
    'rescheduledMeetingId',
    'rescheduledMeetingParticipantId',
    'requesterIpAddress',
  ),
})
const TimeslotBookingResponse = model({
  ...untouched('meetingId', 'personalLink', 'identifiedMeetingLink'),
})

/**
 * `organizationUuid` comes from the route, so callers pass it beside the parameters listed here.
 * Both dates are required: a missing one throws `RequiredError` before anything is sent.
 */
export class BookingsApi extends createApi({
  bookTimeslot: operation(
    'POST /meetings/{organizationUuid}/bookings',
    {timeslotBookingRequest: inBody(TimeslotBookingRequest)},
    TimeslotBookingResponse,
  ),
  timeslots: publicOperation(
    'GET /meetings/{organizationUuid}/timeslots',
    {startDate: inQuery(date), endDate: inQuery(date)},
    listOf(Timeslot),
  ),
}) {}

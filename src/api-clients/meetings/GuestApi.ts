/*
 * Adds guests to a meeting and removes them in a single PATCH, which answers with a list of
 * results. `GuestInvitation` is also the guest format of a new meeting in `MeetingApi`.
 */
import {listOf, model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, operation} from '../operation'

/** A patient of the workspace by `individualUuid` alone, anybody else by name and phone number. */
export const GuestInvitation = model({
  firstName: optional(text),
  lastName: optional(text),
  phoneNumber: optional(text),
  individualUuid: optional(text),
  invitationFormat: optional(listOf(plain<'WEB_PAGE'>())),
  ...untouched('orgRepUuid', 'email', 'isBookingPatient', 'bookingIpAddress'),
})
export type GuestInvitation = ValueOf<typeof GuestInvitation>

/**
 * A call that resolves can still hold failures for single guests, so callers must look through the
 * results for `ADD_FAILURE` and `REMOVE_FAILURE`.
 */
export type GuestPathResultEnum = 'ADDED' | 'REMOVED' | 'ADD_FAILURE' | 'REMOVE_FAILURE'

const MeetingGuestsPatch = model({
  newGuests: optional(listOf(GuestInvitation)),
  ...untouched('toBeRemoved'),
})
const GuestPathResult = model({
  result: optional(plain<GuestPathResultEnum>()),
  ...untouched('id', 'guestInvitationUrl'),
})

export class GuestApi extends createApi({
  patchMeetingGuests: operation(
    'PATCH /meetings/{meetingId}/guests',
    {
      tokenSubject: optional(inHeader),
      organizationIds: optional(inHeader),
      meetingGuestsPatch: optional(inBody(MeetingGuestsPatch)),
    },
    listOf(GuestPathResult),
  ),
}) {}

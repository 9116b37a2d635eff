/*
 * Shows an invitee the meeting behind a personal link and sends back their decision. The details
 * are read without a token; both ways of deciding are POSTs that take the access token and resolve
 * with nothing.
 */
import {model, optional, plain, text, untouched, type ValueOf} from '../codec'
import {createApi, inBody, inHeader, operation, publicOperation} from '../operation'
import {MeetingPublicDetails} from './MeetingApi'

export type InvitationDecisionEnum = 'ACCEPTED' | 'REJECTED' | 'NOT_RESPONDED'

const InviteePublicDetails = model({
  name: optional(text),
  decision: optional(plain<InvitationDecisionEnum>()),
  ...untouched('phoneNumber', 'isBookingPatient'),
})

/**
 * Uses `MeetingPublicDetails` while the module loads, so `MeetingApi` has to be evaluated first.
 * That works because `MeetingApi` imports nothing but a type from here.
 */
export const PersonalLinkPublicInformation = model({
  meetingDetails: optional(MeetingPublicDetails),
  inviteeDetails: optional(InviteePublicDetails),
})
export type PersonalLinkPublicInformation = ValueOf<typeof PersonalLinkPublicInformation>

const InvitationDecision = model({
  decision: optional(plain<InvitationDecisionEnum>()),
  ...untouched('name', 'phoneNumber'),
})
const PersonalLinkDecision = model({
  decision: optional(plain<InvitationDecisionEnum>()),
  ...untouched('timezone'),
})

/**
 * With a personal link, `personalInvitationId` in the path says whose decision it is; without one,
 * the body has room for a name and phone number.
 */
export class InvitationsApi extends createApi({
  addInvitationDecision: operation('POST /meetings/{meetingId}/invitations', {
    invitationDecision: optional(inBody(InvitationDecision)),
  }),
  addInvitationDecisionWithPersonalLink: operation(
    'POST /meetings/{meetingId}/invitations/{personalInvitationId}',
    {
      timeZone: optional(inHeader),
      personalLinkDecision: optional(inBody(PersonalLinkDecision)),
    },
  ),
  getMeetingDetailsForPersonalLink: publicOperation(
    'GET /meetings/{meetingId}/invitations/{personalInvitationId}',
    {},
    PersonalLinkPublicInformation,
  ),
}) {}

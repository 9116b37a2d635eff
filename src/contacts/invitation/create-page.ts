/*
 * Has the server make the web page for an invitation out of what the store holds: the chosen
 * patient for a chat, or the drafted appointment with its participants. createPage is the way in;
 * it lets askForPage send the request that fits the variant, and hands the address on only if it
 * isn't empty and passes isSafe.
 */
import type {GuestInvitation} from '@/api-clients/organizations/OrganizationIndividualInvitationApi'
import {isLocalContact} from '@/backend/contacts/convert-contact'
import {
  createMultiPatientInviteWebPage,
  getInvitationToChatWebPageUrl,
} from '@/backend/contacts/patient-invitations'
import {assert, assertNonNull} from '@/core/assert'
import {apiEndpoint} from '@/core/settings/environment'
import {selectCurrentContact, selectNewContact} from '@/state/contacts'
import {selectMeetingCreationState, selectParticipantsFromContacts} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import type {Variant} from './invitation'

/**
 * Gives one guest for each participant, in the same order. A local contact goes by name and
 * number, without its id; for others the id stands in for the name.
 */
export const convertParticipantsToInvitationGuests = (participants: Contact[]): GuestInvitation[] =>
  participants.map(contact => {
    const {id, firstName, lastName, phoneNumber} = contact
    return isLocalContact(contact)
      ? {firstName, lastName, phoneNumber}
      : {individualUuid: id, phoneNumber}
  })

const askForPage = async (variant: Variant, inviteMessage: string) => {
  const state = currentState()
  const request = {
    organizationId: assertNonNull(sessionHolder.getOrganizationId()),
    dvUuid: sessionHolder.getUserId() ?? '',
    inviteMessage,
  }
  if (variant === 'chat') {
    const newContact = selectNewContact(state)
    // A new contact goes first, and then no id is sent, even if a current patient is set as well.
    // With neither, the number is an empty string.
    const individual = newContact ? undefined : selectCurrentContact(state)
    const {patientInviteWebPageUrl} = await getInvitationToChatWebPageUrl({
      ...request,
      phoneNumber: (newContact ?? individual)?.phoneNumber ?? '',
      individualId: individual?.id,
    })
    return patientInviteWebPageUrl
  }
  const meeting = selectMeetingCreationState(state)
  // Any other status fails here, before a request goes out without title or time.
  assert(meeting.status === 'in-progress')
  const {multiPatientInviteWebPageUrl} = await createMultiPatientInviteWebPage({
    ...request,
    guests: convertParticipantsToInvitationGuests(selectParticipantsFromContacts(state)),
    title: meeting.title,
    startDateTime: meeting.startTime,
    durationMinutes: meeting.durationMinutes,
  })
  return multiPatientInviteWebPageUrl
}

/** A page that could run a script in the app, or be read on its way, is none. Only the local backend has no "https". */
const isSafe = (url: string) => {
  // Throws on a relative address. An origin includes the port, so the same host on another port
  // doesn't match.
  const {protocol, origin} = new URL(url)
  return protocol === 'https:' || origin === new URL(apiEndpoint()).origin
}

/** Has the server make the page that the invited people will see, and gives its address. */
export const createPage = async (variant: Variant, inviteMessage: string) => {
  // The `|| undefined` makes an empty address fail like a missing one.
  const url = assertNonNull(
    (await askForPage(variant, inviteMessage)) || undefined,
    'no url in the backend response',
  )
  assert(isSafe(url), 'no safe url in the backend response')
  return url
}

import type {GuestInvitation} from '@/api-clients/meetings/GuestApi'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {assert, assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {selectOrganizationUuid, selectUserUuid} from '@/state/login-state'
import {selectMeetingCreationState, selectParticipantsFromContacts} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import {currentState} from '@/state/store/store-access'
import {isLocalContact} from '../contacts/convert-contact'
import {keptAppointment} from './kept-appointment'
import {createMeeting} from './meetings'

/** The server knows its own patients, and only the numbers of everybody else. */
export const convertParticipantsToMeetingGuests = (participants: Contact[]): GuestInvitation[] =>
  participants.map(contact => {
    const {id, firstName, lastName, phoneNumber} = contact
    return isLocalContact(contact) ? {firstName, lastName, phoneNumber} : {individualUuid: id}
  })

/** Makes the appointment that the store holds by now, and has the server invite its participants. */
export const submitMeetingCreation = async (patientInviteWebPageUrl?: string) => {
  const state = currentState()
  const meeting = selectMeetingCreationState(state)
  const tokenSubject = assertNonNull(selectUserUuid(state))
  const organizationUuid = assertNonNull(selectOrganizationUuid(state))
  assert(
    meeting.status === 'in-progress',
    'submitMeetingCreation called without starting meeting creation flow',
  )
  const kept = keptAppointment()
  const creating = createMeeting({
    tokenSubject,
    organizationUuid,
    startDateTime: meeting.startTime,
    title: meeting.title,
    expectedDurationMinutes: meeting.durationMinutes,
    guests: convertParticipantsToMeetingGuests(selectParticipantsFromContacts(state)),
    patientInviteWebPageUrl,
  })
  creating.then(() => kept.keep(), ignoreError)
  return withOrganizationInvariant(creating)
}

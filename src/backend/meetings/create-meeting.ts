import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {openWorkspace} from '@/backend/guards/invariants'
import {assertNonNull} from '@/core/assert'
import {isSameMinute, parseDate} from '@/core/text/dates'
import {selectContacts} from '@/state/contacts'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState} from '@/state/store/store-access'
import {type Appointment, findParticipants, toGuests} from './appointment'
import {deleteMeeting, getMyMeetings, getMyMeetingsAvailability, sendMeeting} from './meetings'

const currentOwner = () => ({
  tokenSubject: assertNonNull(sessionHolder.getUserId()),
  organizationUuid: assertNonNull(sessionHolder.getOrganizationId()),
})

/** When the appointment begins that the professional has at that time already: another than this one's earlier try. */
export const findOverlap = async ({startTime, duration}: Appointment, {tried}: Wish) => {
  const {existingMeetingDateTime: existing} = await getMyMeetingsAvailability({
    ...currentOwner(),
    startDateTime: parseDate(startTime),
    expectedDurationMinutes: duration,
  })
  const own = tried?.content as Appointment | undefined
  return existing && own && isSameMinute(existing, own.startTime) ? undefined : existing
}

const numbersOf = (people: {phoneNumber?: string}[] = []) =>
  `${people.map(({phoneNumber}) => phoneNumber).sort()}`

/** Without a start it begins now. */
type NewMeeting = Omit<Appointment, 'startTime'> & {startTime?: string}

const isSameMeeting = (meeting: Meeting, appointment: NewMeeting) =>
  meeting.myRole === 'OWNER' &&
  meeting.status !== 'MEETING_FINISHED' &&
  meeting.title === appointment.title &&
  meeting.expectedDurationMinutes === appointment.duration &&
  numbersOf(meeting.guests) ===
    numbersOf(findParticipants(appointment, selectContacts(currentState())))

/** Invites its guests, too: a second one would send them a second link. */
export const createMeeting = (appointment: NewMeeting, wish: Wish) => {
  const owner = currentOwner()
  const {page, isAgreed, ...content} = appointment
  const {title, startTime, duration} = content
  return createOnce<NewMeeting, Meeting>(wish, {
    content,
    create: () =>
      sendMeeting({
        ...owner,
        meetingCreationRequest: {
          timezoneOffset: startTime ? undefined : new Date().getTimezoneOffset(),
          startDateTime: parseDate(startTime) ?? new Date(),
          title,
          expectedDurationMinutes: duration,
          guests: toGuests(appointment),
          patientInviteWebPageUrl: page?.url,
        },
      }),
    listKnown: startTime
      ? async () => (await getMyMeetings(owner)).map(({id}) => `${id}`)
      : undefined,
    find: async ({content, at, known}) =>
      (await getMyMeetings(owner)).find(
        meeting =>
          !known.includes(`${meeting.id}`) &&
          isSameMeeting(meeting, content) &&
          (content.startTime
            ? isSameMinute(meeting.startDateTime, content.startTime)
            : meeting.startDateTime >= at),
      ),
    remove: ({id}) => deleteMeeting({tokenSubject: owner.tokenSubject, id: `${id}`}),
  })
}

/** Those on their way, by clinic and patient. */
const calls = new Map<string, Promise<Meeting>>()

/** Begins an appointment. Whoever leaves the patient and comes back before it is there means the same one. */
export const callPatient = (individualId: string, title: string, wish: Wish) => {
  const key = `${openWorkspace(currentState())}:${individualId}`
  const running = calls.get(key)
  if (running) return running
  const call = createMeeting(
    {title, duration: 45, participants: [individualId], guests: []},
    wish,
  ).finally(() => calls.delete(key))
  calls.set(key, call)
  return call
}

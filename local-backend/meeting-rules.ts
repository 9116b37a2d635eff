import type {Backend} from './backend'
import {MINUTE} from './clock'
import {found} from './errors'
import type {Meeting, MeetingParticipant, Person, World} from './records'

const MAX_PEOPLE_IN_CALL = 4
export const OPENS_BEFORE_START = 15 * MINUTE
/** Browsers let a page in the background ask once a minute. */
const GONE_AFTER = 1.5 * MINUTE

export const findMeeting = ({meetings}: World, id: string) =>
  found(
    meetings.find(meeting => meeting.id === id),
    'MEETING_NOT_FOUND',
  )

/** Those who close the page while they wait, or lose their connection, don't say so. */
export const isThere = ({clock}: Backend, {hasLeft, isConnected, lastSeenAt}: MeetingParticipant) =>
  !hasLeft && (isConnected || clock.after(-GONE_AFTER) < lastSeenAt)

export const peopleInCall = (backend: Backend, {participants}: Meeting) =>
  participants.filter(
    participant => participant.status === 'ACCEPTED' && isThere(backend, participant),
  )

type Identity = Pick<MeetingParticipant, 'personId' | 'personalInvitationId' | 'name'>

/** Of guests without a link of their own, the name is all that is known. */
export const whoIs = ({personId, personalInvitationId, name}: Identity) =>
  personId ?? personalInvitationId ?? name

/** Whoever asks may be there already: on another device, or by a connection that has broken off. */
export const isFull = (backend: Backend, meeting: Meeting, asking?: Identity) => {
  const people = new Set(peopleInCall(backend, meeting).map(whoIs))
  if (asking) people.delete(whoIs(asking))
  return people.size >= MAX_PEOPLE_IN_CALL
}

export const endOf = ({startDateTime, expectedDurationMinutes}: Meeting) =>
  new Date(startDateTime.getTime() + expectedDurationMinutes * MINUTE)

export const statusOf = (backend: Backend, meeting: Meeting, asking?: Identity) => {
  const {clock} = backend
  if (clock.after(OPENS_BEFORE_START) < meeting.startDateTime) return 'MEETING_NOT_YET_STARTED'
  // One that runs late lasts until all have left: whoever loses the connection can come back.
  const isOver = clock.now() >= endOf(meeting) && !peopleInCall(backend, meeting).length
  if (isOver) return 'MEETING_FINISHED'
  return isFull(backend, meeting, asking) ? 'MEETING_FULL' : 'MEETING_AVAILABLE_FOR_JOINING'
}

export const takesPart = (meeting: Meeting, person: Person) =>
  meeting.ownerId === person.id || meeting.guests.some(guest => guest.personId === person.id)

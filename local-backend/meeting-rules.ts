import type {Backend} from './backend'
import {MINUTE} from './clock'
import {found} from './errors'
import type {Meeting, Person, World} from './records'

const MAX_PEOPLE_IN_CALL = 4
const OPENS_BEFORE_START = 15 * MINUTE

export const findMeeting = ({meetings}: World, id: string) =>
  found(
    meetings.find(meeting => meeting.id === id),
    'MEETING_NOT_FOUND',
  )

export const peopleInCall = ({participants}: Meeting) =>
  participants.filter(({status, hasLeft}) => status === 'ACCEPTED' && !hasLeft)

export const isFull = (meeting: Meeting) => peopleInCall(meeting).length >= MAX_PEOPLE_IN_CALL

export const endOf = ({startDateTime, expectedDurationMinutes}: Meeting) =>
  new Date(startDateTime.getTime() + expectedDurationMinutes * MINUTE)

export const statusOf = ({clock}: Backend, meeting: Meeting) => {
  if (clock.after(OPENS_BEFORE_START) < meeting.startDateTime) return 'MEETING_NOT_YET_STARTED'
  if (clock.now() >= endOf(meeting)) return 'MEETING_FINISHED'
  return isFull(meeting) ? 'MEETING_FULL' : 'MEETING_AVAILABLE_FOR_JOINING'
}

export const takesPart = (meeting: Meeting, person: Person) =>
  meeting.ownerId === person.id || meeting.guests.some(guest => guest.personId === person.id)

import type {Backend} from './backend'
import {statusOf} from './meeting-rules'
import {sendMessage} from './outbox'
import type {Meeting, World} from './records'
import {formatStart, write} from './wording'
import {findOrganization, findPerson, fullName} from './world'

const describe = (world: World, {organizationId, ownerId, title, startDateTime}: Meeting) => {
  const organization = findOrganization(world, organizationId)
  return {
    owner: fullName(findPerson(world, ownerId) ?? {}),
    clinic: organization?.name,
    title,
    start: organization && formatStart(organization, startDateTime),
  }
}

const languageOf = (world: World, {organizationId}: Meeting) =>
  findOrganization(world, organizationId)?.languageCode

/** Sends each guest the own link and, for new patients, the page that invites them. */
export const inviteGuests = (backend: Backend, meeting: Meeting, origin: string, page?: string) => {
  const {world} = backend
  const language = languageOf(world, meeting)
  const isLater = statusOf(backend, meeting) === 'MEETING_NOT_YET_STARTED'
  for (const guest of meeting.guests) {
    const link = `${origin}/${meeting.id}/${guest.personalLink}`
    const values = {...describe(world, meeting), link}
    const more = page && `\n${write(language, 'moreAboutIt', {link: page})}`
    const text = write(language, 'appointment', values) + (more ?? '')
    sendMessage(backend, 'SMS', guest.phoneNumber, text)
    if (isLater) guest.reminder = write(language, 'reminder', values)
  }
}

/** Whoever opens the link too early is told that a reminder comes once the call is open. */
export const remindGuests = (backend: Backend) => {
  for (const meeting of backend.world.meetings) {
    const status = statusOf(backend, meeting)
    if (status === 'MEETING_NOT_YET_STARTED') continue
    for (const guest of meeting.guests) {
      if (guest.reminder && status !== 'MEETING_FINISHED') {
        sendMessage(backend, 'SMS', guest.phoneNumber, guest.reminder)
      }
      guest.reminder = undefined
    }
  }
}

/** Deletes the meeting. Its guests learn of it, unless it is over. */
export const cancelMeeting = (backend: Backend, meeting: Meeting) => {
  const {world} = backend
  world.meetings = world.meetings.filter(other => other !== meeting)
  if (statusOf(backend, meeting) === 'MEETING_FINISHED') return
  const text = write(languageOf(world, meeting), 'cancellation', describe(world, meeting))
  for (const {phoneNumber} of meeting.guests) sendMessage(backend, 'SMS', phoneNumber, text)
}

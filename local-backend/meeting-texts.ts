/*
 * Writes the messages that guests get about a meeting: invitation, reminders and cancellation.
 * Inviting sends the first SMS and stores the reminder's text and due times on each guest.
 * remindGuests has to be called again and again, and sends whatever has come due since. Cancelling
 * removes the meeting, which ends its reminders too.
 */
import type {Backend} from './backend'
import {DAY} from './clock'
import {OPENS_BEFORE_START, statusOf} from './meeting-rules'
import {sendMessage} from './outbox'
import type {Meeting, World} from './records'
import {formatStart, write} from './wording'
import {findOrganization, findPerson, fullName} from './world'

/**
 * Tolerates missing records: without the organization, clinic and start stay undefined.
 */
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
  // The day before, and when the call opens.
  const dueAt = [DAY, OPENS_BEFORE_START]
    .map(before => new Date(meeting.startDateTime.getTime() - before))
    .filter(time => time > backend.clock.now())
  for (const guest of meeting.guests) {
    const link = `${origin}/${meeting.id}/${guest.personalLink}`
    const values = {...describe(world, meeting), link}
    const more = page && `\n${write(language, 'moreAboutIt', {link: page})}`
    const text = write(language, 'appointment', values) + (more ?? '')
    sendMessage(backend, 'SMS', guest.phoneNumber, text)
    // The text is fixed now, so later changes to the meeting don't reach it. Times already past
    // were left out: for a call at 10:00 tomorrow, arranged at noon today, only the reminder at
    // 9:45 remains.
    guest.reminder = {text: write(language, 'reminder', values), dueAt}
  }
}

/** Sends the reminders that the app promises to both sides. */
export const remindGuests = (backend: Backend) => {
  const now = backend.clock.now()
  for (const meeting of backend.world.meetings) {
    for (const {phoneNumber, reminder} of meeting.guests) {
      // One SMS is enough even if both times have passed since the last look.
      if (!reminder?.dueAt.some(time => time <= now)) continue
      // Makes a new list because the guests of a meeting share the one from the invitation;
      // changing it in place would take the reminder from the others. Due times go even if nothing
      // is sent, so a finished meeting isn't looked at again.
      reminder.dueAt = reminder.dueAt.filter(time => time > now)
      if (statusOf(backend, meeting) !== 'MEETING_FINISHED') {
        sendMessage(backend, 'SMS', phoneNumber, reminder.text)
      }
    }
  }
}

/** Deletes the meeting. Its guests learn of it, unless it is over. */
export const cancelMeeting = (backend: Backend, meeting: Meeting) => {
  const {world} = backend
  world.meetings = world.meetings.filter(other => other !== meeting)
  // Works on the meeting itself, so its removal above doesn't matter. A call that runs late with
  // people still in it isn't finished, and its guests are told.
  if (statusOf(backend, meeting) === 'MEETING_FINISHED') return
  const text = write(languageOf(world, meeting), 'cancellation', describe(world, meeting))
  for (const {phoneNumber} of meeting.guests) sendMessage(backend, 'SMS', phoneNumber, text)
}

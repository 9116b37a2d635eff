/*
 * Turns one wanted appointment into a meeting with a single guest and adds it to the world.
 * Workspace, owner and patient are looked up through the scene, so they must exist before this
 * runs. No invitation goes out from here.
 */
import {randomUUID} from 'node:crypto'
import {DAY} from '../../clock'
import {type Accepted, dateTime, object, text, wholeNumber} from '../../shape'
import {fullName} from '../../world'
import type {Scene} from './scene'

/** Tomorrow, unless it says when. */
export const appointment = object(
  {workspace: text, title: text, owner: text, patient: text},
  {startDateTime: dateTime, expectedDurationMinutes: wholeNumber},
)

export const createAppointment = (
  {world, clock, findWorkspace, findPerson}: Scene,
  {workspace, owner, patient, startDateTime, ...details}: Accepted<typeof appointment>,
) => {
  const guest = findPerson(patient)
  // The 30 minutes stand before the spread, so a wanted duration replaces them.
  const meeting = {
    expectedDurationMinutes: 30,
    ...details,
    // Three times four letters, as links to meetings have them.
    id: randomUUID().slice(9, 23),
    organizationId: findWorkspace(workspace).id,
    ownerId: findPerson(owner).id,
    startDateTime: startDateTime ? new Date(startDateTime) : clock.after(DAY),
    guests: [
      {
        id: randomUUID(),
        personId: guest.id,
        name: fullName(guest),
        phoneNumber: guest.phoneNumber,
        personalLink: randomUUID(),
      },
    ],
    participants: [],
  }
  // Comes after all lookups: an unknown name throws before anything is added.
  world.meetings.push(meeting)
  return {id: meeting.id}
}

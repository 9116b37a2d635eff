/*
 * Serves the meetings of an organization: listing, looking for an overlap, creating, reading,
 * cancelling, and a short public view. Meetings are kept in world.meetings. Signed-in routes first
 * match the caller with the tokensubject header, then check the membership, ownership or
 * participation that the route asks for. Creation turns each guest into a MeetingGuest, which may
 * add or invite patients on the way, then stores the meeting and lets inviteGuests run. Answers
 * about whole meetings go through toMeeting, which shapes them for the person who reads.
 */
import {randomInt, randomUUID} from 'node:crypto'
import {memberOf, representativeOf, requireOwnId, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {DAY, MINUTE} from '../clock'
import {takeCare} from '../conversations'
import {found, Refusal} from '../errors'
import {endOf, findMeeting, peopleInCall, statusOf, takesPart} from '../meeting-rules'
import {cancelMeeting, inviteGuests} from '../meeting-texts'
import {type Addressed, originOf} from '../origin'
import {addPatient, hasCome} from '../patients'
import type {Meeting, MeetingGuest, Organization, Person} from '../records'
import {
  type App,
  anything,
  dateTime,
  ids,
  listOf,
  object,
  partOf,
  phoneNumber,
  text,
  wholeNumber,
} from '../shape'
import {
  findChatGroup,
  findMembership,
  findOrganization,
  findPatient,
  findPerson,
  fullName,
} from '../world'

const subject = partOf({tokensubject: text})
const subjectInOrganization = partOf({tokensubject: text, organizationuuid: text})

/**
 * individualUuid decides how the rest is read: with it the guest is an existing patient, and the
 * name sent along is ignored.
 */
interface InvitedGuest {
  individualUuid?: string
  firstName?: string
  lastName?: string
  phoneNumber?: string
}

/**
 * The fields in the second object may be missing. The creation route replaces missing guests with
 * an empty list.
 */
const meetingCreation = object(
  {title: text, startDateTime: dateTime, expectedDurationMinutes: wholeNumber},
  {
    guests: listOf(
      object({}, {individualUuid: text, firstName: text, lastName: text, phoneNumber}),
    ),
    patientInviteWebPageUrl: text,
    timezoneOffset: anything,
  },
)

/**
 * randomInt leaves out its upper bound, so the codes run from 97 to 122, which is "a" to "z".
 */
const randomLetters = (count: number) =>
  Array.from({length: count}, () => String.fromCharCode(97 + randomInt(26))).join('')

/** Whoever gets an invitation page can open the app with it, and is a patient from then on. */
const invite = (backend: Backend, organization: Organization, owner: Person, patient: Person) => {
  const {world, clock} = backend
  const membership = found(
    findMembership(world, organization.id, patient.id, 'ORGANIZATION_INDIVIDUAL'),
  )
  // Somebody who has already come keeps the membership as it is: no new invitation time, and no
  // call to takeCare.
  if (hasCome(patient, membership)) return
  membership.invited = true
  membership.lastInviteSentAt = clock.now()
  takeCare(findChatGroup(world, organization.id, patient.individualId), owner.representativeId)
}

/**
 * There are three outcomes. A guest with individualUuid is looked up, a guest with a phone number
 * is added as a patient if there is an invitation page, and anybody else is only a name and
 * perhaps a number on this meeting, without a personId.
 */
const addGuest = (
  backend: Backend,
  organization: Organization,
  owner: Person,
  {individualUuid, phoneNumber, ...name}: InvitedGuest,
  hasPage: boolean,
): MeetingGuest => {
  const findOrAdd = () => {
    if (individualUuid) return findPatient(backend.world, organization.id, individualUuid)
    // A name and a number are a new person's. Nobody looks whether a patient has the same.
    return hasPage && phoneNumber
      ? addPatient(backend, organization, owner, {phoneNumber, ...name})?.patient
      : undefined
  }
  // This stays undefined if addPatient adds nobody. The guest is then still listed with the name
  // and number from the request, but not invited as a patient.
  const patient = findOrAdd()
  if (patient && hasPage) invite(backend, organization, owner, patient)
  // For a known patient, the name and number on record win over those in the request.
  return {
    id: randomUUID(),
    personId: patient?.id,
    name: fullName(individualUuid ? (patient ?? {}) : name),
    phoneNumber: patient?.phoneNumber ?? phoneNumber,
    personalLink: randomLetters(8),
  }
}

/**
 * The reader affects only myRole. That test compares objects, so the reader has to be the very
 * person held in the world, not a copy.
 */
const toMeeting = (backend: Backend, request: Addressed, meeting: Meeting, reader: Person) => {
  const owner = findPerson(backend.world, meeting.ownerId)
  // personId and reminder are taken out of the guests and stay on the server.
  return {
    id: meeting.id,
    title: meeting.title,
    startDateTime: meeting.startDateTime,
    expectedDurationMinutes: meeting.expectedDurationMinutes,
    status: statusOf(backend, meeting),
    link: `${originOf(request)}/${meeting.id}`,
    myRole: owner === reader ? 'OWNER' : 'PARTICIPANT',
    owner: {firstName: owner?.firstName, lastName: owner?.lastName},
    guests: meeting.guests.map(({personId, reminder, ...guest}) => guest),
  }
}

export const meetings = (app: App, backend: Backend) => {
  const {world, clock} = backend

  /** The signed-in person, who must be the one that the headers name. */
  const readerOf = (request: {headers: {tokensubject: string}}) => {
    const {person} = signedInPerson(backend, request)
    requireOwnId(person, request.headers.tokensubject)
    return person
  }

  // The meetings of one organization that the reader takes part in. Being a member is required,
  // but not enough to see a colleague's meeting in this list.
  const meetingsOf = (request: {headers: {tokensubject: string; organizationuuid: string}}) => {
    const reader = readerOf(request)
    const organizationId = request.headers.organizationuuid
    memberOf(backend, request, organizationId)
    return world.meetings.filter(
      meeting => meeting.organizationId === organizationId && takesPart(meeting, reader),
    )
  }

  app.get('/meetings', {schema: {headers: subjectInOrganization}}, async request => {
    const reader = readerOf(request)
    // The end counts, not the start: a meeting that ended 23 hours ago is still listed, one that
    // ended 25 hours ago is not.
    const yesterday = clock.after(-DAY)
    return meetingsOf(request)
      .filter(meeting => endOf(meeting) > yesterday)
      .map(meeting => toMeeting(backend, request, meeting, reader))
  })

  app.get(
    '/meetings/availability',
    {
      schema: {
        headers: subjectInOrganization,
        querystring: object({startDateTime: dateTime, expectedDurationMinutes: text}),
      },
    },
    async request => {
      // Both comparisons below are strict, so meetings may touch. For 10:00 to 10:30, one that
      // starts at 10:30 or ends at 10:00 is no overlap, while 10:15 to 11:00 is.
      const start = new Date(request.query.startDateTime)
      const length = Number(request.query.expectedDurationMinutes) * MINUTE
      const end = new Date(start.getTime() + length)
      const overlapping = meetingsOf(request).find(
        meeting => meeting.startDateTime < end && endOf(meeting) > start,
      )
      // This is the first overlap in stored order, not necessarily the earliest. Without one the
      // field is undefined and drops out of the JSON.
      return {existingMeetingDateTime: overlapping?.startDateTime}
    },
  )

  app.post(
    '/meetings',
    {schema: {headers: subjectInOrganization, body: meetingCreation}},
    async request => {
      const {guests = [], patientInviteWebPageUrl, ...details} = request.body
      const organization = found(findOrganization(world, request.headers.organizationuuid))
      const owner = representativeOf(backend, request, organization.id)
      requireOwnId(owner, request.headers.tokensubject)

      // The id has the form "abcd-efgh-ijkl" and is also the path of the link that toMeeting
      // builds. Guests are handled before the meeting is stored, so patients may already have been
      // added by then.
      const meeting: Meeting = {
        id: [randomLetters(4), randomLetters(4), randomLetters(4)].join('-'),
        organizationId: organization.id,
        ownerId: owner.id,
        title: details.title,
        startDateTime: new Date(details.startDateTime),
        expectedDurationMinutes: details.expectedDurationMinutes,
        guests: guests.map(guest =>
          addGuest(backend, organization, owner, guest, Boolean(patientInviteWebPageUrl)),
        ),
        participants: [],
      }
      world.meetings.push(meeting)

      inviteGuests(backend, meeting, originOf(request), patientInviteWebPageUrl)
      return toMeeting(backend, request, meeting, owner)
    },
  )

  app.get('/meetings/:id', {schema: {headers: subject, params: ids('id')}}, async request => {
    const reader = readerOf(request)
    const meeting = findMeeting(world, request.params.id)
    // The path names no organization, so the meeting's own is used. Its representatives may read a
    // meeting they don't take part in; patients may not.
    const isColleague = findMembership(
      world,
      meeting.organizationId,
      reader.id,
      'ORGANIZATION_REPRESENTATIVE',
    )
    if (!isColleague && !takesPart(meeting, reader)) {
      throw new Refusal(403, 'USER_NOT_OWNER_OR_GUEST')
    }
    return toMeeting(backend, request, meeting, reader)
  })

  app.delete('/meetings/:id', {schema: {headers: subject, params: ids('id')}}, async request => {
    const owner = readerOf(request)
    const meeting = findMeeting(world, request.params.id)
    if (meeting.ownerId !== owner.id) throw new Refusal(403, 'ACCESS_DENIED')
    // The owner may delete a meeting while alone in its call.
    if (peopleInCall(backend, meeting).some(({personId}) => personId !== owner.id)) {
      throw new Refusal(409, 'PARTICIPANTS_CURRENTLY_IN_THE_MEETING')
    }
    // Both refusals come before this, so a refused request leaves the meeting as it was.
    cancelMeeting(backend, meeting)
    return {}
  })

  // Asks for no sign-in, and therefore answers without title, owner, guests or link.
  app.get('/meetings/:id/public', {schema: {params: ids('id')}}, async request => {
    const meeting = findMeeting(world, request.params.id)
    const {organizationId, startDateTime, expectedDurationMinutes} = meeting
    const status = statusOf(backend, meeting)
    return {organizationId, startDateTime, expectedDurationMinutes, status}
  })

  app.get('/meetings/configuration/:countryCode', async () => ({
    features: {MEETING_CONFIRMATION: 'ENABLED'},
    config: {secondsMarginForConsideringAsConnected: 30},
  }))
}

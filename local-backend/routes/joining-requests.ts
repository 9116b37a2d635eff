/*
 * Runs the door of a video meeting: people ask to join, wait, and are let in or turned away by a
 * representative of the clinic. Each request becomes a participant entry in the meeting, and its
 * status decides what the person is told. The waiting side asks again and again with its own
 * token, which also keeps its lastSeenAt fresh. Somebody who reloads gets a new entry, so entries
 * are matched by whoIs where the person matters more than the id.
 */
import {randomUUID} from 'node:crypto'
import {representativeOf, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {findMeeting, isFull, isThere, statusOf, whoIs} from '../meeting-rules'
import type {Meeting, MeetingParticipant} from '../records'
import {type App, flag, ids, object, text, wholeNumber} from '../shape'
import {findMembership} from '../world'

/**
 * The video session is added for accepted participants only. For anyone else the condition is
 * false, and spreading false adds no keys.
 */
const toJoiningInfo = (meeting: Meeting, participant: MeetingParticipant) => ({
  participantId: participant.id,
  name: participant.name,
  status: participant.status,
  joiningRequestToken: participant.joiningRequestToken,
  ...(participant.status === 'ACCEPTED' && {
    videoSession: {videoSessionId: meeting.id, videoToken: participant.videoToken},
  }),
})

const findParticipant = ({participants}: Meeting, id: string) =>
  found(
    participants.find(participant => participant.id === id),
    'MEETING_JOINING_REQUEST_NOT_FOUND',
  )

const rating = object(
  {rating: wholeNumber},
  {feedback: text, clientInfo: text, osInfo: text, browserInfo: text},
)

export const joiningRequests = (app: App, backend: Backend) => {
  const {world} = backend

  app.post(
    '/meetings/:id/joining-requests',
    {schema: {params: ids('id'), body: object({name: text}, {personalInvitationId: text})}},
    async request => {
      const {name, personalInvitationId} = request.body
      const meeting = findMeeting(world, request.params.id)
      // Guests come without a token; a worn one must be renewed first.
      const person = request.headers.authorization
        ? signedInPerson(backend, request).person
        : undefined

      // A guest has no personId, so whoIs is left with the personal invitation and the name to go
      // by.
      const identity = {personId: person?.id, personalInvitationId, name}
      // This has to run before statusOf, so that the answer is worked out with the person's
      // earlier entries already set back to 1970. An entry still in use gets a fresh time at its
      // next status request.
      for (const earlier of meeting.participants) {
        // Most have reloaded the page. Whoever still waits on another device soon says so.
        if (whoIs(earlier) === whoIs(identity)) earlier.lastSeenAt = new Date(0)
      }
      const status = statusOf(backend, meeting, identity)
      if (status === 'MEETING_FINISHED') throw new Refusal(409, 'MEETING_ALREADY_FINISHED')
      // Any other status is passed on as the error code, so the app learns why joining is not
      // possible.
      if (status !== 'MEETING_AVAILABLE_FOR_JOINING') throw new Refusal(409, status)

      // Being signed in is not enough: the person must represent the clinic that holds this
      // meeting. A guest stops at the first condition.
      const isColleague =
        person &&
        findMembership(world, meeting.organizationId, person.id, 'ORGANIZATION_REPRESENTATIVE')
      // Colleagues enter at once and find their video session in this very reply. Others start as
      // PENDING and learn of the decision through the route below.
      const participant: MeetingParticipant = {
        ...identity,
        id: randomUUID(),
        status: isColleague ? 'ACCEPTED' : 'PENDING',
        joiningRequestToken: randomUUID(),
        videoToken: randomUUID(),
        hasLeft: false,
        isConnected: false,
        lastSeenAt: backend.clock.now(),
      }
      meeting.participants.push(participant)
      return toJoiningInfo(meeting, participant)
    },
  )

  app.get(
    '/meetings/:id/joining-requests/:participantId',
    {schema: {params: ids('id', 'participantId'), querystring: ids('joiningRequestToken')}},
    async ({params, query}) => {
      const meeting = findMeeting(world, params.id)
      const participant = findParticipant(meeting, params.participantId)
      // The participant's id alone does not do; the token handed out on joining must match, and
      // only then is the person marked as seen.
      if (participant.joiningRequestToken !== query.joiningRequestToken) {
        throw new Refusal(403, 'MEETING_JOINING_REQUEST_NOT_FOUND')
      }
      participant.lastSeenAt = backend.clock.now()
      return toJoiningInfo(meeting, participant)
    },
  )

  app.get('/meetings/:id/joining-requests', {schema: {params: ids('id')}}, async request => {
    const meeting = findMeeting(world, request.params.id)
    representativeOf(backend, request, meeting.organizationId)
    // The host sees just those who are still there, and only id, name and status, not their
    // tokens.
    return meeting.participants
      .filter(participant => isThere(backend, participant))
      .map(({id, name, status}) => ({participantId: id, name, status}))
  })

  app.patch(
    '/meetings/:id/joining-requests/:participantId',
    {schema: {params: ids('id', 'participantId'), body: object({accepted: flag})}},
    async request => {
      const meeting = findMeeting(world, request.params.id)
      representativeOf(backend, request, meeting.organizationId)
      const asked = findParticipant(meeting, request.params.participantId)
      // A decision is made once per entry. A second one, even the same, gets a 409.
      if (asked.status !== 'PENDING') {
        throw new Refusal(409, 'MEETING_JOINING_REQUEST_ALREADY_APPROVED_OR_REJECTED')
      }
      // Whoever has reloaded the page since the host was asked about them waits under a new id.
      const newest = meeting.participants.findLast(
        other => other.status === 'PENDING' && whoIs(other) === whoIs(asked),
      )
      // If the host was asked about entry A and the guest has since reloaded as entry B, A no
      // longer counts as there and the decision goes to B. If A is still there, it goes to A.
      const participant = isThere(backend, asked) || !newest ? asked : newest
      // Room matters only for letting somebody in, so a request can be turned down even when the
      // meeting is full.
      if (request.body.accepted && isFull(backend, meeting, asked)) {
        throw new Refusal(409, 'MEETING_FULL')
      }
      participant.status = request.body.accepted ? 'ACCEPTED' : 'REJECTED'
      return {}
    },
  )

  app.post(
    '/meetings/:id/ratings/:participantId',
    {schema: {params: ids('id', 'participantId'), body: rating}},
    async ({params, body}) => {
      const participant = findParticipant(findMeeting(world, params.id), params.participantId)
      // Sending a rating also marks the participant as having left. A later rating replaces the
      // earlier one.
      participant.hasLeft = true
      participant.rating = body
      return {status: 'SAVED'}
    },
  )

  app.get(
    '/meetings/:id/invitations/:personalInvitationId',
    {schema: {params: ids('id', 'personalInvitationId')}},
    async ({params}) => {
      // Gives the name belonging to a personal link and nothing else about the guest.
      const {name} = found(
        findMeeting(world, params.id).guests.find(
          ({personalLink}) => personalLink === params.personalInvitationId,
        ),
        'MEETING_GUEST_NOT_FOUND',
      )
      return {inviteeDetails: {name}}
    },
  )
}

/*
 * Shows conversations as one reader sees them and lets professionals mark a patient's conversation
 * as resolved or open it again. All routes answer in the shape that toChatGroup builds; it takes
 * the reader's id because the unread count depends on who asks. The conversation is changed before
 * the representatives are notified, so an app that loads it again on that message gets the new
 * state.
 */
import {representativeOf, requireOwnId, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {participantOf} from '../conversations'
import {notifyRepresentatives} from '../push'
import type {ChatGroup} from '../records'
import {type App, flag, ids, object, text} from '../shape'
import {findChatGroup, findChatGroupById, findPerson, fullName, organizationsOf} from '../world'

/** How many messages of the other side somebody has not read. */
const countUnread = ({individualId, messages, readAt}: ChatGroup, readerId: string) => {
  // Somebody who has never opened the conversation starts from 1970, so every message of the other
  // side is unread.
  const lastRead = readAt.get(readerId) ?? new Date(0)
  // For a professional in a patient's conversation only the patient is the other side, not the
  // colleagues; for the patient, and among colleagues, it is everybody else. With one new message
  // each from the patient and from colleagues A and B, A has 1 unread and the patient has 2.
  const isFromOtherSide = (authorId: string) =>
    individualId && readerId !== individualId ? authorId === individualId : authorId !== readerId
  return messages.filter(
    ({authorId, createdAt}) => createdAt > lastRead && isFromOtherSide(authorId),
  ).length
}

export const chatGroups = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const findRepresentative = (id: string) => findPerson(world, id)

  // The lookup of people can be swapped: the list passes a faster one. A conversation without
  // messages gives its own creation as the latest time, so that field is always filled.
  const toChatGroup = (group: ChatGroup, readerId: string, find = findRepresentative) => ({
    groupId: group.id,
    groupType: group.individualId ? 'ORG_IND' : 'ORG_TEAM',
    organizationId: group.organizationId,
    individualId: group.individualId,
    numberOfUnreadMessages: countUnread(group, readerId),
    latestMessageTime: group.messages.at(-1)?.createdAt ?? group.createdAt,
    assignedReps: group.assignedReps.flatMap(id => {
      // An assigned id without a person is dropped from the answer, which flatMap does with the
      // empty array.
      const person = find(id)
      return person ? {id, firstName: person.firstName, lastName: person.lastName} : []
    }),
    resolved: Boolean(group.resolved),
    resolvedBy: group.resolved?.by,
    resolutionDateTime: group.resolved?.at,
    used: group.messages.length > 0,
  })

  app.get(
    '/chat/groups',
    {schema: {querystring: object({}, {representativeId: text, individualId: text})}},
    async request => {
      const {representativeId, individualId = ''} = request.query
      const {person} = signedInPerson(backend, request)
      // The representative's id wins if both are given. Whichever it is, the next line demands
      // that it is the caller's own before any conversation is gathered.
      const readerId = representativeId ?? individualId
      requireOwnId(person, readerId)
      const workplaces = organizationsOf(world, person, 'ORGANIZATION_REPRESENTATIVE')
      const workplaceIds = new Set(workplaces.map(({id}) => id))
      // Built once per request, so that the names of assigned colleagues do not need a search
      // through all people for each conversation.
      const people = new Map(world.people.map(person => [person.representativeId, person]))
      // A professional gets all conversations of their workplaces, the colleagues' own included; a
      // patient gets theirs from every organization.
      return world.chatGroups
        .filter(group =>
          representativeId
            ? workplaceIds.has(group.organizationId)
            : group.individualId === individualId,
        )
        .map(group => toChatGroup(group, readerId, id => people.get(id)))
    },
  )

  app.get('/chat/groups/:groupId', {schema: {params: ids('groupId')}}, async request => {
    const group = findChatGroupById(world, request.params.groupId)
    // Does two things at once: participantOf refuses outsiders and gives the id under which the
    // caller reads.
    return toChatGroup(group, participantOf(backend, request, group))
  })

  app.patch(
    '/chat/organizations/:organizationId/individuals/:individualId/group',
    {schema: {params: ids('organizationId', 'individualId'), body: object({resolved: flag})}},
    async request => {
      const {organizationId, individualId} = request.params
      const person = representativeOf(backend, request, organizationId)
      const group = findChatGroup(world, organizationId, individualId)
      const {resolved} = request.body
      // Keeps the name as text, so a later change of name does not alter it. Opening the
      // conversation again drops both name and time.
      group.resolved = resolved ? {by: fullName(person), at: clock.now()} : undefined
      notifyRepresentatives(backend, organizationId, {
        eventType: resolved ? 'CHAT_RESOLVED_EVENT' : 'CHAT_UNRESOLVED_EVENT',
        chatRoomId: group.id,
      })
      return toChatGroup(group, person.representativeId)
    },
  )
}

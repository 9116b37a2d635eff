/*
 * Reads, writes, edits and marks as read the messages of chat groups held in the backend's world.
 * A conversation is reached either by clinic and patient, through findConversation, or by its
 * group id. The handlers for a single group pass it to participantOf, whose result serves as
 * author, editor or reader id. New messages go through addMessage, while edits and read marks
 * change the group's own objects in place. Reading cuts a page out of the stored list and reshapes
 * each message for the app.
 */
import {representativeOf} from '../access'
import type {Backend} from '../backend'
import {addMessage, findConversation, participantOf, takeCare} from '../conversations'
import {found, Refusal} from '../errors'
import type {ChatGroup, Message} from '../records'
import {type App, anything, dateTime, ids, listOf, object, oneOf, type Shape, text} from '../shape'
import {findChatGroup, findChatGroupById, findPerson} from '../world'

const patientConversation = {organizationId: text, individualId: text}
/**
 * Query values arrive as text, so the count is checked by pattern. It shuts out 0, because
 * slice(-0) would return the whole list instead of nothing.
 */
const page = {
  maxCount: {type: 'string', pattern: '^[1-9]\\d*$'} as Shape<string>,
  fromTime: dateTime,
  /** Empty means now. */
  toTime: {anyOf: [{const: ''}, dateTime]} as Shape<string>,
}
type Page = Partial<Record<keyof typeof page, string>>
const messageType = oneOf('TEXT', 'ARTICLE', 'READ_RECEIPT_CONFIRMATION', 'TEMPLATE')

/** Neither time belongs to the page. */
const messagesOf = ({messages}: ChatGroup, {maxCount, fromTime, toTime}: Page) => {
  // A missing bound leaves its side open: the start falls back to 1970, the end to infinity. Both
  // comparisons are strict, so an app can send the createdAt of the oldest message it holds as
  // toTime and get the ones before it without a repeat.
  const from = fromTime ? Date.parse(fromTime) : 0
  const until = toTime ? Date.parse(toTime) : Number.POSITIVE_INFINITY
  const isWanted = ({createdAt}: Message) => Number(createdAt) > from && Number(createdAt) < until
  // Messages are stored oldest first, so a negative slice keeps the newest ones in range, and the
  // page then runs newest first. With five messages and maxCount 2, slice(-2) keeps the fourth and
  // fifth, and the reply is fifth, fourth. The filter has already made a new array, so reverse
  // leaves the group's own order alone.
  return messages
    .filter(isWanted)
    .slice(maxCount ? -Number(maxCount) : 0)
    .reverse()
}

/** What people write to each other: a patient with the clinic, and colleagues among themselves. */
export const chatMessages = (app: App, backend: Backend) => {
  const {world, clock} = backend

  // Fields not picked out by name stay in the rest object and go to the app as they are, so a
  // field added to Message shows up in the reply too.
  const toPage = (group: ChatGroup, page: Page) => ({
    messages: messagesOf(group, page).map(({id, createdAt, authorId, attachment, ...message}) => {
      // An author who is no longer found leaves both names undefined, and the message is still
      // sent with the author's id.
      const {firstName, lastName} = findPerson(world, authorId) ?? {}
      const type = authorId === group.individualId ? 'individual' : 'representative'
      return {
        ...message,
        messageId: id,
        createdAt,
        createdBy: {id: authorId, type, firstName, lastName},
        attachment: attachment && {
          name: attachment.name,
          description: attachment.description,
          type: attachment.type,
          attachmentId: attachment.id,
          attachmentLink: `/chat/attachments/${attachment.id}/`,
          encodedName: encodeURIComponent(attachment.name),
        },
      }
    }),
  })

  app.get(
    '/chat/groups/messages',
    {schema: {querystring: object(patientConversation, page)}},
    async request => {
      const {organizationId, individualId, ...page} = request.query
      const group = findConversation(backend, request, {organizationId, individualId})
      participantOf(backend, request, group)
      return toPage(group, page)
    },
  )
  app.get(
    '/chat/groups/:groupId/messages',
    {schema: {params: ids('groupId'), querystring: object({}, page)}},
    async request => {
      const group = findChatGroupById(world, request.params.groupId)
      participantOf(backend, request, group)
      return toPage(group, request.query)
    },
  )

  app.post(
    '/chat/groups/messages',
    {
      schema: {
        querystring: object(patientConversation),
        body: object({text}, {type: messageType, meta: anything}),
      },
    },
    async request => {
      const group = findConversation(backend, request, request.query)
      const authorId = participantOf(backend, request, group)
      // Messages from the patient skip this step; it concerns whoever answers on the other side.
      if (authorId !== group.individualId) takeCare(group, authorId)
      const {text, type, meta} = request.body
      addMessage(backend, group, {authorId, text, type, meta})
      return {}
    },
  )
  app.post(
    '/chat/groups/:groupId/messages',
    {schema: {params: ids('groupId'), body: object({text})}},
    async request => {
      const group = findChatGroupById(world, request.params.groupId)
      const authorId = participantOf(backend, request, group)
      // This route takes text alone. Type and meta can be set only through the route for patient
      // conversations.
      addMessage(backend, group, {authorId, text: request.body.text})
      return {}
    },
  )

  app.put(
    '/chat/groups/messages',
    {
      schema: {
        querystring: object(patientConversation),
        body: object({messageId: text}, {type: messageType, meta: anything}),
      },
    },
    async request => {
      const group = findConversation(backend, request, request.query)
      const editorId = participantOf(backend, request, group)
      const {messageId, meta} = request.body
      // The search stays within this conversation, so the id of a message in another group is not
      // found.
      const message = found(group.messages.find(({id}) => id === messageId))
      // A patient changes nothing that the clinic has written, but can confirm it.
      if (editorId === group.individualId && message.authorId !== editorId) {
        // The patient's own meta from the request is ignored here; only readReceipt moves, from
        // 'requested' to 'confirmed', and the other keys are kept. A second confirmation is
        // refused, since the value is then no longer 'requested'. In the other branch the sent
        // meta replaces the old one whole.
        const before = message.meta as {readReceipt?: string} | undefined
        if (before?.readReceipt !== 'requested') throw new Refusal(403, 'ACCESS_DENIED')
        message.meta = {...before, readReceipt: 'confirmed'}
      } else message.meta = meta
      return {}
    },
  )

  app.post(
    '/chat/groups/messages/broadcast',
    {
      schema: {
        querystring: object({organizationId: text}),
        body: object({individuals: listOf(text), text}),
      },
    },
    async request => {
      const {organizationId} = request.query
      const {representativeId} = representativeOf(backend, request, organizationId)
      const {individuals, text} = request.body
      // The set drops repeated ids, so ['a', 'b', 'a'] leads to two messages. All groups are
      // looked up before the first message is added, so a lookup that throws leaves nothing half
      // sent.
      const groups = [...new Set(individuals)].map(id => findChatGroup(world, organizationId, id))
      for (const group of groups) addMessage(backend, group, {authorId: representativeId, text})
      return {}
    },
  )

  app.put(
    '/chat/groups/_markAsRead',
    {schema: {querystring: object({}, {...patientConversation, groupId: text})}},
    async request => {
      const {groupId, organizationId = '', individualId = ''} = request.query
      // The group id wins when the query holds both forms.
      const group = groupId
        ? findChatGroupById(world, groupId)
        : findConversation(backend, request, {organizationId, individualId})
      // The mark is the time of the last message, not of the request. An empty group has no such
      // time and takes the clock's.
      const lastMessageAt = group.messages.at(-1)?.createdAt ?? clock.now()
      // Times are kept per participant, so one person's reading does not alter another's mark. If
      // participantOf throws, the map is not touched.
      group.readAt.set(participantOf(backend, request, group), lastMessageAt)
      return {}
    },
  )
}

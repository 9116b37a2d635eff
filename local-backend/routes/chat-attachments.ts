/*
 * Takes in files for conversations and hands them out again, to participants or through a link
 * with a token. Both upload routes find the conversation and leave the rest to receive, which
 * stores the file and adds a message that carries it. Requests from the app are checked by
 * attachmentFor; the link route goes by its token instead, which is tied to one attachment and
 * lasts an hour.
 */
import {randomUUID} from 'node:crypto'
import type {MultipartFile, MultipartValue} from '@fastify/multipart'
import {type Asking, signedInPerson} from '../access'
import type {Backend} from '../backend'
import {HOUR} from '../clock'
import {addMessage, findConversation, participantOf, takeCare} from '../conversations'
import {found, Refusal} from '../errors'
import {toAddress} from '../origin'
import type {ChatGroup} from '../records'
import {type App, ids, object, text} from '../shape'
import {sendStoredFile} from '../uploads'
import {findChatGroupById} from '../world'

/** Files that people send each other. */
export const chatAttachments = (app: App, backend: Backend) => {
  const {world, clock} = backend

  const receive = async (request: Asking & {body: unknown}, group: ChatGroup) => {
    // Stands before the body is read, so that somebody outside the conversation is refused before
    // anything is stored. The id it gives becomes the author of the message.
    const authorId = participantOf(backend, request, group)
    const {file, description} = (request.body ?? {}) as {
      file?: MultipartFile
      description?: MultipartValue<string>
    }
    // Both parts are required, and an empty file name or description counts as missing.
    if (!file?.filename || !description?.value) throw new Refusal(400, 'INVALID_INPUT')
    const attachment = {
      id: randomUUID(),
      groupId: group.id,
      // Half a character could not be part of an address: it becomes a sign of its own.
      name: Buffer.from(file.filename).toString(),
      description: description.value,
      type: file.mimetype,
      content: await file.toBuffer(),
    }
    // Stored under its id before the message goes out, so that the file can be fetched as soon as
    // somebody learns of the message.
    world.attachments.set(attachment.id, attachment)
    // Applies when a professional writes to a patient; neither the patient's own upload nor one in
    // the colleagues' conversation, which has no patient, gets here.
    if (group.individualId && authorId !== group.individualId) takeCare(group, authorId)
    addMessage(backend, group, {authorId, attachment})
    return {}
  }

  app.post(
    '/chat/groups/attachments',
    {schema: {querystring: object({organizationId: text, individualId: text})}},
    async request => receive(request, findConversation(backend, request, request.query)),
  )
  app.post('/chat/groups/:groupId/attachments', {schema: {params: ids('groupId')}}, async request =>
    receive(request, findChatGroupById(world, request.params.groupId)),
  )

  /** The attachment, for those who take part in its conversation. */
  const attachmentFor = (request: Asking, id: string) => {
    // Called for its refusal alone: without a login, nobody learns whether an attachment with this
    // id exists.
    signedInPerson(backend, request)
    const attachment = found(world.attachments.get(id))
    participantOf(backend, request, findChatGroupById(world, attachment.groupId))
    return attachment
  }
  // Does no check of its own, so callers must have passed attachmentFor first. Each call makes a
  // further token and leaves earlier ones valid until their own hour is over.
  const createToken = (attachmentId: string) => {
    const token = randomUUID()
    world.attachmentTokens.set(token, {attachmentId, expiration: clock.after(HOUR)})
    return token
  }

  app.post(
    '/chat/attachments/generate-token',
    {schema: {body: object({attachmentId: text})}},
    async request => ({token: createToken(attachmentFor(request, request.body.attachmentId).id)}),
  )

  // Pictures and videos are asked for without the slash that ends the link.
  for (const path of ['/chat/attachments/:id', '/chat/attachments/:id/']) {
    app.get(
      path,
      {schema: {params: ids('id'), querystring: object({}, {'direct-link': text})}},
      async (request, reply) => {
        const attachment = attachmentFor(request, request.params.id)
        // Any text that is not empty asks for a link, even "false"; without it the file itself is
        // the answer.
        if (!request.query['direct-link']) return sendStoredFile(request, reply, attachment)
        const {id, name} = attachment
        // The encoding keeps the name within one part of the path: a/b.pdf becomes a%2Fb.pdf and
        // still fits the route with :name below. It would throw on half a character, which is why
        // receive converts names first.
        const file = `/chat/attachments/${id}/${encodeURIComponent(name)}?token=${createToken(id)}`
        return {url: toAddress(request, file)}
      },
    )
  }

  // A browser opens this one by itself, without any of the app's headers.
  app.get(
    '/chat/attachments/:id/:name',
    {
      config: {isPage: true},
      schema: {params: ids('id', 'name'), querystring: object({token: text}, {userId: text})},
    },
    async (request, reply) => {
      const {id} = request.params
      const token = world.attachmentTokens.get(request.query.token)
      // A token that is unknown, belongs to another attachment or has expired is refused alike.
      // The name in the path plays no part in the decision.
      if (token?.attachmentId !== id || token.expiration < clock.now()) {
        throw new Refusal(403, 'ACCESS_DENIED')
      }
      return sendStoredFile(request, reply, found(world.attachments.get(id)))
    },
  )
}

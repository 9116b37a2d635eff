/*
 * Lists a workspace's message templates, and shares a filled-in one with a patient. Sharing stores
 * the content under a new id and posts a message made from it in the patient's chat group. The
 * last route gives the stored content back by that id, after readerOfRecord has checked the
 * request against the record.
 */
import {randomUUID} from 'node:crypto'
import {readerOfRecord, representativeOf, requireOwnId} from '../access'
import type {Backend} from '../backend'
import {addMessage, takeCare} from '../conversations'
import {found} from '../errors'
import {type App, ids, listOf, object, text} from '../shape'
import {toMessage} from '../templates'
import {findChatGroup} from '../world'

const share = object(
  {
    messageTemplateId: text,
    organizationId: text,
    individualId: text,
    representativeId: text,
    title: text,
    type: text,
    fields: listOf(object({id: text, dataType: text, name: text}, {fieldName: text, value: text})),
  },
  {body: text},
)

/** Texts with fields, which professionals fill in for a patient. */
export const templates = (app: App, backend: Backend) => {
  const {world} = backend

  app.get(
    '/templates/messageTemplates',
    {schema: {querystring: object({organizationId: text})}},
    async request => {
      const {organizationId} = request.query
      representativeOf(backend, request, organizationId)
      return world.messageTemplates.filter(template => template.organizationId === organizationId)
    },
  )

  app.post('/templates/sharedTemplatedMessages', {schema: {body: share}}, async request => {
    // The professional's id is split off here: it becomes the author of the chat message, but
    // isn't part of the stored record.
    const {representativeId, ...content} = request.body
    const {organizationId, individualId} = content
    requireOwnId(representativeOf(backend, request, organizationId), representativeId)
    // The group is looked up before anything is stored, because both takeCare and addMessage work
    // on it.
    const group = findChatGroup(world, organizationId, individualId)
    const shared = {id: randomUUID(), ...content}
    world.sharedTemplatedMessages.push(shared)
    takeCare(group, representativeId)
    addMessage(backend, group, {authorId: representativeId, ...toMessage(shared)})
    return {}
  })

  app.get(
    '/templates/sharedTemplatedMessages/:id',
    {schema: {params: ids('id')}},
    async request => {
      // The record has to be found first, since the access check takes the record itself, not the
      // id in the path.
      const shared = found(world.sharedTemplatedMessages.find(({id}) => id === request.params.id))
      readerOfRecord(backend, request, shared)
      return shared
    },
  )
}

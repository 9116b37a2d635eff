import {type MessageTemplate, type TemplateField, TemplatesApi} from '@/api-clients/templates'
import {createOnceOld} from '@/backend/guards/old-create-once'
import {createClient} from '@/backend/http/create-client'
import {getChatMessages} from '@/backend/messaging/chat-messages'

const templatesApi = createClient(TemplatesApi, '/templates')

export const getTemplates = (organizationId: string) => templatesApi.getTemplates({organizationId})

export const getSharedTemplate = (id: string) => templatesApi.getSharedTemplate({id})

interface Share {
  template: MessageTemplate
  organizationId: string
  individualId: string
  representativeId: string
}

const toSharedField = ({id, value, dataType, fieldName, name}: TemplateField) => ({
  id,
  value,
  dataType,
  fieldName,
  name,
})

const valuesOf = ({fields}: Pick<MessageTemplate, 'fields'>) =>
  JSON.stringify(fields.map(({id, value}) => [id, value]))

/** The copy that the conversation already shows, if it holds the same. */
const findShared = async ({template, ...people}: Share, since: Date) => {
  const messages = await getChatMessages(people, {fromTime: since.toISOString()})
  const isOwn = ({createdBy, text}: {createdBy?: {id: string}; text?: string}) =>
    createdBy?.id === people.representativeId && text === template.title
  for (const {meta} of messages.filter(isOwn)) {
    const id = meta?.sharedTemplatedMessageId
    if (id && valuesOf(await getSharedTemplate(id)) === valuesOf(template)) return id
  }
  return undefined
}

export const shareTemplateMessage = (share: Share) => {
  const {template, ...people} = share
  const {messageTemplateId, title, type, body, fields} = template
  const message = {
    messageTemplateId,
    ...people,
    title,
    type,
    body,
    fields: fields.map(toSharedField),
  }
  return createOnceOld<unknown>({
    content: message,
    find: ({since}) => findShared(share, since),
    create: () => templatesApi.shareTemplate({message}),
  })
}

import {type MessageTemplate, type TemplateField, TemplatesApi} from '@/api-clients/templates'
import {createOnce, type Wish} from '@/backend/guards/create-once'
import {createClient} from '@/backend/http/create-client'
import {getChatMessages} from '@/backend/messaging/chat-messages'
import {isSame} from '@/core/is-same'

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

/** What tells two fillings of a template apart. */
const toContent = ({title, fields}: Pick<MessageTemplate, 'title' | 'fields'>) => [
  title,
  fields.map(({id, value}) => [id, value]),
]

/** What is sent can't be taken back, so whatever is changed after a failure is sent as well. */
export const shareTemplateMessage = (share: Share, wish: Wish) => {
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
  return createOnce<MessageTemplate, unknown>(wish, {
    content: template,
    create: () => templatesApi.shareTemplate({message}),
    async find({content, since}) {
      const {representativeId, ...patient} = people
      const messages = await getChatMessages(patient, {fromTime: since.toISOString()})
      for (const {createdBy, meta} of messages) {
        const id = meta?.sharedTemplatedMessageId
        if (createdBy?.id !== representativeId || !id) continue
        if (isSame(toContent(await getSharedTemplate(id)), toContent(content))) return id
      }
      return undefined
    },
  })
}

import {type MessageTemplate, type TemplateField, TemplatesApi} from '@/api-clients/templates'
import {createClient} from '@/backend/http/create-client'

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

export const shareTemplateMessage = ({template, ...people}: Share) => {
  const {messageTemplateId, title, type, body, fields} = template
  return templatesApi.shareTemplate({
    message: {messageTemplateId, ...people, title, type, body, fields: fields.map(toSharedField)},
  })
}

import {
  baseUrl,
  getRequest,
  joinPath,
  options,
  postRequest,
  toQueryParameters,
} from '@/backend/http'
import {toPathSegment} from '@/core/text/to-path-segment'
import type {
  MessageTemplate,
  SharedTemplatedMessage,
  TemplateField,
} from '@/state/records/message-template'

export const getTemplates = (organizationId: string) =>
  getRequest<MessageTemplate[] | null>(
    joinPath(baseUrl, 'templates/messageTemplates', `?${toQueryParameters({organizationId})}`),
    undefined,
    options,
  )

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

/** The server keeps the filled-in copy, and writes the message about it into the conversation. */
export const shareTemplateMessage = ({template, ...people}: Share) => {
  const {messageTemplateId, title, type, body, fields} = template
  return postRequest(
    joinPath(baseUrl, 'templates/sharedTemplatedMessages'),
    {messageTemplateId, ...people, title, type, body, fields: fields.map(toSharedField)},
    options,
  )
}

export const getSharedTemplate = (id: string) =>
  getRequest<SharedTemplatedMessage>(
    joinPath(baseUrl, 'templates/sharedTemplatedMessages', toPathSegment(id)),
    undefined,
    options,
  )

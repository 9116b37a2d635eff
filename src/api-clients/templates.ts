import {listOf, plain, recordWith, text} from './codec'
import {createApi, inBody, inQuery, operation} from './operation'

/** A text of the clinic with fields to fill in for one patient. */
export interface MessageTemplate {
  messageTemplateId: string
  title: string
  /** "result" for test results, which no one fills in by hand. */
  type: string
  /** Markdown. */
  body?: string
  fields: TemplateField[]
}

export interface TemplateField {
  id: string
  /** What people call it. */
  name: string
  /** "markdownEnabledBody" for a text that takes the place of the template's body. */
  fieldName?: string
  dataType: string
  optional?: boolean
  options?: string[] | FieldOption[]
  value?: string
}

export interface FieldOption {
  label: string
  value: string
}

/** A filled-in copy, as the patient gets it. */
export type SharedTemplatedMessage = Pick<MessageTemplate, 'title' | 'body' | 'fields'>

const fields = listOf(plain<TemplateField>())

interface NewSharedMessage extends Omit<MessageTemplate, 'fields'> {
  organizationId: string
  individualId: string
  representativeId: string
  fields: Pick<TemplateField, 'id' | 'value' | 'dataType' | 'fieldName' | 'name'>[]
}

export class TemplatesApi extends createApi({
  getTemplates: operation(
    'GET /messageTemplates',
    {organizationId: inQuery(text)},
    listOf(recordWith<MessageTemplate>({fields})),
  ),
  getSharedTemplate: operation(
    'GET /sharedTemplatedMessages/{id}',
    {},
    recordWith<SharedTemplatedMessage>({fields}),
  ),
  /** The server keeps the filled-in copy, and writes the message about it into the conversation. */
  shareTemplate: operation('POST /sharedTemplatedMessages', {
    message: inBody(plain<NewSharedMessage>()),
  }),
}) {}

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

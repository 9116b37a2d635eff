import type {FieldOption, MessageTemplate, TemplateField} from '@/api-clients/templates'
import {
  DATE_FORMAT_LOCAL,
  DATE_FORMAT_UTC,
  DATE_FORMAT_YMD,
  formatDate,
  formatIsoDate,
} from '@/core/text/dates'

export const toOptions = ({options = []}: TemplateField): FieldOption[] =>
  options.map(option => (typeof option === 'string' ? {label: option, value: option} : option))

const prepareField = (field: TemplateField, nin: string): TemplateField => {
  switch (field.dataType) {
    case 'list':
    case 'location':
      return {...field, value: toOptions(field)[0]?.value ?? field.value}
    case 'documentId':
      return {...field, value: nin}
    case 'date':
    case 'dateTime':
    case 'time':
      return {...field, value: formatDate(Date.now(), DATE_FORMAT_LOCAL)}
    default:
      return field
  }
}

/** A copy to fill in, with what is known already. */
export const prepareTemplate = (template: MessageTemplate, nin = ''): MessageTemplate => ({
  ...template,
  fields: template.fields.map(field => prepareField(field, nin)),
})

/** Puts in what was entered, by the ids of the fields. */
export const fillIn = (
  template: MessageTemplate,
  entered: Record<string, string>,
): MessageTemplate => ({
  ...template,
  fields: template.fields.map(field => ({...field, value: entered[field.id] ?? field.value})),
})

/** The first field that waits for words. */
export const findFirstToWrite = ({fields}: MessageTemplate) =>
  fields.find(({dataType, value}) => ['text', 'documentId'].includes(dataType) && !value)

export const isComplete = ({fields}: MessageTemplate) =>
  fields.every(({optional, value}) => optional || value)

/** What a date picker begins with: an invalid date for none. */
export const toDate = (value = '') =>
  new Date(
    /^\d{2}:\d{2}$/.test(value)
      ? `${formatDate(Date.now(), DATE_FORMAT_YMD)}T${value}`
      : formatIsoDate(value, DATE_FORMAT_UTC),
  )

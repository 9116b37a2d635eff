import type {SharedTemplatedMessage, TemplateField} from '@/api-clients/templates'
import {
  DATE_FORMAT_HOURS_MINUTES,
  DATE_FORMAT_LOCAL,
  DATE_FORMAT_YMD,
  formatIsoDate,
} from '@/core/text/dates'
import {toHHMMSS} from '@/core/text/duration'

export const MARKDOWN_BODY = 'markdownEnabledBody'

const dateFormats: Record<string, string> = {
  date: DATE_FORMAT_YMD,
  dateTime: DATE_FORMAT_LOCAL,
  time: DATE_FORMAT_HOURS_MINUTES,
}

/** A value as people read it. The kind is the data type of a date and the name of any other field. */
export const formatFieldValue = (kind: string, value = '') => {
  const format = dateFormats[kind]
  if (format) return formatIsoDate(value, format)
  return kind === 'Duration' && /^\d+$/.test(value) ? toHHMMSS(Number(value)) : value
}

const isBody = ({dataType, fieldName}: TemplateField) =>
  dataType === MARKDOWN_BODY || fieldName === MARKDOWN_BODY

/** These have places of their own, or none. */
const placed = [
  'title',
  'documentId',
  'testResult',
  'sender',
  'location',
  'participants_duration_map',
]

/** What a filled-in template shows, and where. */
export const toTemplateContent = ({title, body, fields}: SharedTemplatedMessage) => {
  const filled = fields.filter(({value}) => value)
  const first = (dataType: string) => filled.find(field => field.dataType === dataType)
  const isDate = ({dataType}: TemplateField) => dataType in dateFormats
  return {
    title,
    nin: first('documentId')?.value,
    titleField: first('title'),
    dates: filled.filter(isDate),
    location: first('location')?.value,
    testResult: first('testResult'),
    sender: first('sender'),
    others: fields.filter(
      field => !placed.includes(field.dataType) && !isDate(field) && !isBody(field),
    ),
    body: filled.find(isBody)?.value ?? body,
  }
}

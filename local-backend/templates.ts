import type {SharedTemplatedMessage, TemplateField} from './records'

/** What a message tells of the template behind it, for the card in the conversation. */
export const toMessage = ({id, title, type, fields}: SharedTemplatedMessage) => {
  const first = (...kinds: string[]) =>
    fields.find(({dataType, value}) => value && kinds.includes(dataType))?.value
  return {
    text: title,
    type: 'TEMPLATE',
    meta: {
      sharedTemplatedMessageId: id,
      templateType: type,
      dateTime: first('dateTime', 'date'),
      location: first('location'),
      title: first('title'),
      participants: fields.find(({name}) => name === 'Participants')?.value,
    },
  }
}

/** Fields that are told apart by their place. */
export const numberFields = (fields: Omit<TemplateField, 'id'>[]): TemplateField[] =>
  fields.map((field, index) => ({id: String(index + 1), ...field}))

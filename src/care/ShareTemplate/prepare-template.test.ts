/*
 * Checks how fields are prefilled, filled in and judged complete, and how stored text becomes a
 * picker's date. The clock is fixed because a prefilled date and a time alone both take the
 * present day.
 */
import type {MessageTemplate, TemplateField} from '@/api-clients/templates'
import {fillIn, isComplete, prepareTemplate, toDate} from './prepare-template'

/**
 * The ids are the positions as text, so fillIn can name a field by its index.
 */
const template = (...fields: Partial<TemplateField>[]): MessageTemplate => ({
  messageTemplateId: 't1',
  title: 'Knee',
  type: 'appointment',
  fields: fields.map((field, index) => ({id: `${index}`, name: '', dataType: 'text', ...field})),
})
const valuesOf = ({fields}: MessageTemplate) => fields.map(({value}) => value)

beforeEach(() => {
  vi.useFakeTimers({now: new Date('2027-01-19T14:30'), toFake: ['Date']})
})

test('a template begins with what is known, and needs the rest', () => {
  const prepared = prepareTemplate(
    template(
      {dataType: 'list', options: ['One', 'Two']},
      {dataType: 'location', options: [{label: 'Room 2', value: 'r2'}]},
      {dataType: 'location', value: 'r3'},
      {dataType: 'documentId', value: 'older'},
      {dataType: 'time'},
      {value: 'As before'},
      {optional: true},
      {},
    ),
    '19620314-2285',
  )
  // The documentId 'older' gives way to the number handed in, while 'r3' stays because its field
  // has no options to take the first from.
  expect(valuesOf(prepared)).toEqual([
    'One',
    'r2',
    'r3',
    '19620314-2285',
    '2027-01-19 14:30',
    'As before',
    undefined,
    undefined,
  ])
  // Fields 6 and 7 are both empty; 6 is optional, so 7 alone holds the template back.
  expect(isComplete(prepared)).toBe(false)
  const filled = fillIn(prepared, {7: 'Pain'})
  expect(isComplete(filled)).toBe(true)
  // An entered empty string replaces 'As before', since the old value is kept just where nothing
  // was entered.
  expect(isComplete(fillIn(filled, {5: ''}))).toBe(false)
})

test('a picker begins where it was left, also with a time alone', () => {
  expect(toDate('2027-01-19')).toEqual(new Date(2027, 0, 19))
  expect(toDate('2027-01-19 14:30')).toEqual(new Date(2027, 0, 19, 14, 30))
  expect(toDate('09:05')).toEqual(new Date(2027, 0, 19, 9, 5))
})

/*
 * Checks how a single field value is written for people, and how the fields of a filled-in
 * template are sorted into their places. The first test feeds pairs of kind and value to the
 * formatter; the second builds fields with a small helper and compares the sorted result.
 */
import type {TemplateField} from '@/api-clients/templates'
import {formatFieldValue, toTemplateContent} from './template-content'

// What can't be read as a date, such as 30 February or free words, comes back unchanged. Only a
// Duration made of digits is converted: 3725 seconds are one hour, two minutes and five seconds.
test.each([
  ['date', '2027-01-19 14:30', '2027-01-19'],
  ['dateTime', '2027-01-19 14:30', '2027-01-19 14:30'],
  ['time', '2027-01-19 14:30', '14:30'],
  ['date', '2027-02-30', '2027-02-30'],
  ['date', '2027-13-01', '2027-13-01'],
  ['time', '14:30', '14:30'],
  ['date', 'next week', 'next week'],
  ['Duration', '3725', '01:02:05'],
  ['Duration', 'an hour', 'an hour'],
  ['Dose', '75', '75'],
])('a %s of "%s" reads "%s"', (kind, value, text) => {
  expect(formatFieldValue(kind, value)).toBe(text)
})

const field = (dataType: string, value?: string, more: Partial<TemplateField> = {}) => ({
  id: `${dataType} ${value}`,
  name: dataType,
  dataType,
  value,
  ...more,
})

test('a filled-in template has a place for each of its fields', () => {
  const reason = field('text', '')
  // Its data type is that of an ordinary text, so the field name alone marks it as the body and
  // keeps it out of the others.
  const body = field('text', 'Come early', {fieldName: 'markdownEnabledBody'})
  const dates = [field('date', '2027-01-19'), field('time', '14:30')]
  // The empty location comes first on purpose: the first filled one is taken, so Room 2 wins and
  // Room 3 is dropped.
  const fields = [
    ...dates,
    field('location', ''),
    field('location', 'Room 2'),
    field('location', 'Room 3'),
    field('documentId', ''),
    field('participants_duration_map', '{}'),
    reason,
    body,
  ]
  // The reason is kept although it is empty, because the others are picked from all fields and not
  // from the filled ones.
  expect(toTemplateContent({title: 'Knee', body: 'Come', fields})).toMatchObject({
    dates,
    location: 'Room 2',
    nin: undefined,
    others: [reason],
    body: 'Come early',
  })
  // An empty body field doesn't count as filled, so the message's own body is shown instead.
  const empty = [{...body, value: ''}]
  expect(toTemplateContent({title: 'Knee', body: 'Come', fields: empty}).body).toBe('Come')
})

/*
 * Checks how messages of a conversation read in its record, and that the export yields a PDF. The
 * table calls toRecord directly with a small world of its own, which holds the form and the
 * templates that the messages refer to. The last test goes through the backend instead and looks
 * at the file it gets.
 */
import {startTestBackend} from '../testing'
import {emptyWorld} from '../world'
import {toRecord} from './conversation-record'

const {send} = startTestBackend()

const contact = {id: 'per', firstName: 'Per', lastName: 'Alm', nin: '19620314-2285'}
const ida = {type: 'representative', firstName: 'Ida', lastName: 'Ek'}
const per = {type: 'individual', firstName: 'Per', lastName: 'Alm'}

const world = emptyWorld()
const about = {organizationId: 'clinic', individualId: 'per'}
// The second question has no answer, so the record is expected to leave it out.
world.individualForms.push({
  ...about,
  id: 'f1',
  formTemplateId: 't1',
  formTitle: 'Knee',
  introduction: '',
  epilogue: '',
  numberOfQuestions: 2,
  form: [
    {questionNumber: 1, question: 'Which knee?', answer: 'The left'},
    {questionNumber: 2, question: 'Since when?'},
  ],
})
const visit = {
  ...about,
  messageTemplateId: 't2',
  title: 'Your visit',
  type: 'appointment',
  body: 'Come early. [Way](https://clinic.example/way)',
  fields: [{id: '1', name: 'Room', dataType: 'text', value: '2'}],
}
// The copies differ in id and patient alone, so if the second is left out, that is because of its
// patient.
world.sharedTemplatedMessages.push(
  {...visit, id: 's1'},
  {...visit, id: 's2', individualId: 'somebody else'},
)

/**
 * The link as it stands in a message; the record finds the form by the id at its end.
 */
const form = '[Form](/form/f1)'
// Each row gives a name, the fields that make its message special, and the lines expected below
// the author and time. The form shared by Ida shows no answers, though it has one: these belong to
// the message in which the patient announces them.
test.each([
  ['doses as they are typed', {text: '5 *mg* _now_\n**2**'}, ['5 *mg* _now_\n**2**']],
  [
    'a post by its title and address',
    {text: '[Sleep](https://app.example/library/a1)'},
    ['Sleep (https://app.example/library/a1)'],
  ],
  ['a shared form', {text: `_Ida has shared "Knee"._\n${form}`}, ['Ida has shared "Knee".']],
  [
    'an answered form with its answers',
    {createdBy: per, text: `_"Knee" has been answered._\n${form}`},
    ['"Knee" has been answered.', 'Which knee?', 'The left'],
  ],
  [
    'a template with all that it says',
    {text: 'Your visit', type: 'TEMPLATE', meta: {sharedTemplatedMessageId: 's1'}},
    ['Your visit', 'Room: 2', 'Come early. Way (https://clinic.example/way)'],
  ],
  [
    'no template of another patient',
    {text: 'Your visit', type: 'TEMPLATE', meta: {sharedTemplatedMessageId: 's2'}},
    ['Your visit'],
  ],
  [
    'a confirmation as what it is',
    {
      createdBy: per,
      text: 'Take one',
      type: 'READ_RECEIPT_CONFIRMATION',
      meta: {
        originalCreatedAt: '2030-05-01T21:00:00Z',
        readReceiptRepresentativeFirstName: 'Ida',
        readReceiptRepresentativeLastName: 'Ek',
      },
    },
    ['Has confirmed this message from Ida Ek, 1 May 2030, 18:00:', 'Take one'],
  ],
  ['a file', {text: '', attachment: {name: 'X-ray.pdf'}}, ['File: X-ray.pdf']],
])('a record shows %s', (_, message, shown) => {
  // São Paulo is three hours behind UTC, so 01:30 on 2 May has to appear as 22:30 on 1 May, with
  // the date changed too.
  const organization = {name: 'Clinic', timeZone: 'America/Sao_Paulo'}
  // The row is spread last and can thus replace Ida as the author.
  const sent = {createdAt: '2030-05-02T01:30:00Z', createdBy: ida, ...message}
  const record = toRecord(world, {organization, contact, messages: [sent], language: 'en'})
  const {firstName, lastName} = sent.createdBy
  // The contact has no phone number, so the second line goes from the personal number straight to
  // the clinic. The empty text is the gap before a message.
  expect(record.map(({text}) => text)).toEqual([
    'Per Alm',
    '19620314-2285, Clinic',
    '',
    `${firstName} ${lastName}, 1 May 2030, 22:30`,
    ...shown,
  ])
})

test('a conversation becomes a PDF file', async () => {
  // The author has no name and the text has a sign outside the usual alphabets; neither may stop
  // the export.
  const {body} = await send('/export/pdf/conversation', {
    body: {
      contact: {id: 'olena', firstName: 'Олена'},
      organization: {name: 'Clinic'},
      messages: [{createdAt: '2030-05-01T10:00:00.000Z', createdBy: {}, text: 'Hi 👍'}],
    },
  })
  // The answer gives a full address, of which the test backend needs just the path.
  const file = await send(new URL(body.url).pathname)
  expect(file).toMatchObject({
    type: 'application/pdf',
    body: expect.stringMatching(/^%PDF-.*%%EOF/s),
  })
})

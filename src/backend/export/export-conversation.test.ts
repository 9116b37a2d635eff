/*
 * Checks the way from a stored conversation to a PDF: reading all pages, what the service is sent,
 * and holding the file back when another patient is open. `startConversation` signs a
 * representative in and gives the patient in the form that `fetchAllMessages` takes.
 */
import {convertIndividual} from '@/backend/contacts/convert-contact'
import {ViolatedInvariantError} from '@/backend/guards/invariants'
import {
  addFault,
  addScenario,
  control,
  forgetEverybody,
  makeScenario,
  signIn,
} from '@/backend/test-backend'
import {exportConversationToPDF, fetchAllMessages} from './export-conversation'
import {makePdf} from './export-pdf'

const startConversation = async (messages: number) => {
  const {ann, elsa, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const conversation = {workspace: harbour.uuid, patient: elsa.id, messages}
  await addScenario({conversations: [conversation]})
  return {ann, patient: {organizationId: harbour.uuid, individualId: elsa.individualId}}
}

beforeEach(forgetEverybody)

test('a long conversation is read to its first message', async () => {
  // One more than a page holds: the second page brings the last message, and an empty third one
  // ends the reading.
  const {patient} = await startConversation(2_001)
  const messages = await fetchAllMessages(patient)
  expect(messages).toHaveLength(2_001)
  expect(new Set(messages.map(({id}) => id)).size).toBe(2_001)
})

// With `times: 1` the made-up page comes once and the three real messages follow. Without it the
// second page is as old as the first, which ends the loop with nothing collected.
test.each([
  ['goes on behind a page that nobody has written', {times: 1}, 3],
  ['ends when the server repeats itself', {}, 0],
])('it %s', async (_, how, length) => {
  const {ann, patient} = await startConversation(3)
  // It has no author, so the conversion drops it, but its time still moves the reading on to the
  // next page.
  const nobodys = {messageId: 'm', createdAt: new Date().toISOString(), text: 'Hello'}
  const path = '/chat/groups/messages$'
  await addFault({path, person: ann.id, status: 200, body: {messages: [nobodys]}, ...how})
  expect(await fetchAllMessages(patient)).toHaveLength(length)
})

test('the service gets the whole contact, with those who look after the patient', async () => {
  const {patient} = await startConversation(1)
  const ann = {id: 'ann', firstName: 'Ann', lastName: 'Ek'}
  // A plain `JSON.stringify` would turn this map into `{}`. The service should get it as an object
  // with the id as its key.
  const contact = {
    ...convertIndividual({id: patient.individualId}),
    assignedRepsMap: new Map([[ann.id, ann]]),
  }
  const subject = {contact, organization: {name: 'Harbour'}}
  await makePdf('conversation', {...subject, messages: []})
  const requests = await control<{body: object}[]>('requests?path=export/pdf')
  expect(requests.map(({body}) => body)).toContainEqual(
    expect.objectContaining({contact: {...contact, assignedRepsMap: {ann}}}),
  )
})

test('a file that is ready when another patient is open is not handed over', async () => {
  const {patient} = await startConversation(1)
  let open = 'elsa'
  const contact = convertIndividual({id: patient.individualId})
  // Not awaited yet: the export runs up to its first wait while "elsa" is open, and the change to
  // "bo" comes before the file is made.
  const exporting = exportConversationToPDF(
    patient.organizationId,
    {contact, organization: {name: 'Harbour'}},
    () => open,
  )
  open = 'bo'
  await expect(exporting).rejects.toBeInstanceOf(ViolatedInvariantError)
})

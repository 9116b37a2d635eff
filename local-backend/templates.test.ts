/*
 * Follows one filled-in template from the professional who sends it to the patient's conversation,
 * and from the message there back to the stored copy. Three tokens check the rights: the
 * professional may send, the patient may only read, and a patient of another clinic may not even
 * read.
 */
import {startTestBackend} from './testing'

const {send, signIn, makeClinic} = startTestBackend()

test('a filled-in template becomes a message, and only its patient and the clinic read it', async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const asProfessional = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  const asPatient = (await signIn(patient.phoneNumber)).tokens.ORGANIZATION_INDIVIDUAL
  const template = {
    organizationId,
    messageTemplateId: 't1',
    individualId: patient.individualId,
    representativeId: professional.representativeId,
    title: 'Knee',
    type: 'appointment',
    fields: [{id: '1', name: 'When', dataType: 'dateTime', value: '2030-05-02 14:30'}],
  }
  const path = '/templates/sharedTemplatedMessages'
  expect((await send(path, {token: asPatient, body: template})).status).toBe(403)
  expect((await send(path, {token: asProfessional, body: template})).status).toBe(200)

  const conversation = `organizationId=${organizationId}&individualId=${patient.individualId}`
  const {body} = await send(`/chat/groups/messages?${conversation}`, {token: asPatient})
  const [message] = body.messages
  // toMessage takes the text from the title and dateTime from the first filled field of that type,
  // so the value arrives exactly as it was sent.
  expect(message).toMatchObject({
    text: 'Knee',
    type: 'TEMPLATE',
    meta: {templateType: 'appointment', dateTime: '2030-05-02 14:30'},
  })
  const shared = `${path}/${message.meta.sharedTemplatedMessageId}`
  expect((await send(shared, {token: asPatient})).body).toMatchObject({title: 'Knee'})
  // A second clinic is needed for a token that is valid in itself but belongs to somebody else's
  // patient.
  const elsewhere = await makeClinic()
  const asStranger = (await signIn(elsewhere.patient.phoneNumber)).tokens.ORGANIZATION_INDIVIDUAL
  expect((await send(shared, {token: asStranger})).status).toBe(403)
})

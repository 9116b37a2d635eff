/*
 * Tests the way of a form from template to answers over the backend's own routes. Each test calls
 * shareForm for a new clinic with one template and both sides signed in, then creates forms from
 * that template. They check who may read or write a form, and when a second request leads to the
 * same one.
 */
import {startTestBackend} from './testing'

const {send, signIn, makeClinic} = startTestBackend()

const shareForm = async () => {
  const {organizationId, professional, patient} = await makeClinic()
  const asProfessional = (await signIn(professional.phoneNumber)).tokens.ORGANIZATION_REPRESENTATIVE
  const asPatient = (await signIn(patient.phoneNumber)).tokens.ORGANIZATION_INDIVIDUAL
  await send('/controls/scenario', {
    body: {forms: [{workspace: organizationId, title: 'Knee', questions: ['Which?', 'When?']}]},
  })
  const {body: templates} = await send(`/forms/formTemplates?organizationId=${organizationId}`, {
    token: asProfessional,
  })
  // Asks as the professional unless another token is given. A messageId left undefined disappears
  // from the JSON body, which makes a form that belongs to no message.
  const create = (messageId?: string, token = asProfessional) =>
    send('/forms/individualForms', {
      token,
      body: {
        formTemplateId: templates[0].formTemplateId,
        individualId: patient.individualId,
        organizationId,
        messageId,
      },
    })
  return {templates, create, asProfessional, asPatient}
}

test('a patient answers a form, and the clinic reads the answers', async () => {
  const {templates, create, asProfessional, asPatient} = await shareForm()
  // Exact equality also shows that the list holds this one template and leaves out its questions.
  expect(templates).toEqual([{formTemplateId: expect.any(String), formTitle: 'Knee'}])
  const {body: form} = await create()
  expect(form).toMatchObject({formTitle: 'Knee', numberOfQuestions: 2})
  const path = `/forms/individualForms/${form.id}`
  // Answers the first question and leaves the second as it was, so a partly answered form must be
  // accepted too.
  const answered = {...form, form: [{...form.form[0], answer: 'The left'}, form.form[1]]}

  // The professional may read the answers but not write them. This comes before the patient's own
  // PUT, while the form is still unanswered.
  expect((await send(path, {method: 'PUT', token: asProfessional, body: answered})).status).toBe(
    403,
  )
  expect((await send(path, {method: 'PUT', token: asPatient, body: answered})).status).toBe(200)
  expect((await send(path, {token: asProfessional})).body).toEqual(answered)

  // A patient of another clinic, signed in properly, still must not see the form.
  const elsewhere = await shareForm()
  expect((await send(path, {token: elsewhere.asPatient})).status).toBe(403)
})

test('the link in one message always leads to the same form', async () => {
  const {create, asPatient} = await shareForm()
  const first = await create('message-1')
  // Asked by the patient this time: the id depends on the message, not on who asks.
  expect((await create('message-1', asPatient)).body.id).toBe(first.body.id)
  expect((await create('message-2')).body.id).not.toBe(first.body.id)
  expect((await create()).body.id).not.toBe(first.body.id)
})

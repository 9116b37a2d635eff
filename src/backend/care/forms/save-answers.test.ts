import {getChatMessages} from '@/backend/messaging/chat-messages'
import {
  addFault,
  addScenario,
  forgetEverybody,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {eventsService} from '@/core/async/events'
import {individualSuccess} from '@/state/individual'
import type {Contact} from '@/state/records/contact'
import {createIndividualForm, getIndividualForm, updateIndividualForm} from './individual-forms'
import {answerOf, cancelEdit, editAnswer, fieldOf, writeAnswer} from './questionnaire'
import {openQuestionnaire, sendAnswer} from './save-answers'

beforeEach(forgetEverybody)

/** Per has opened a form of three questions. */
const openForm = async () => {
  const {Clinic, Per} = await makeScenario({Clinic: {}}, {Per: {patientOf: ['Clinic']}})
  const {forms} = await addScenario({
    forms: [{workspace: Clinic.uuid, title: 'Knee', questions: ['Which?', 'Since?', 'Why?']}],
  })
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  const {individualId, firstName, lastName} = Per
  store.dispatch(
    individualSuccess({id: individualId, type: 'individual', firstName, lastName} as Contact),
  )
  const {id} = await createIndividualForm({
    formTemplateId: forms[0]?.id ?? '',
    individualId,
    organizationId: Clinic.uuid,
  })
  const open = () => openQuestionnaire(() => getIndividualForm(id))
  const atServer = async () => {
    const form = await getIndividualForm(id)
    return [1, 2, 3].map(number => answerOf(form, number))
  }
  return {
    open,
    atServer,
    questionnaire: await open(),
    failNext: (fault = {}) =>
      addFault({
        path: '/individualForms/',
        method: 'PUT',
        person: Per.id,
        status: 500,
        times: 1,
        ...fault,
      }),
    answerElsewhere: async (answers: Record<number, string>) => {
      const {form, ...rest} = await getIndividualForm(id)
      const answered = form.map(question => ({
        ...question,
        answer: answers[question.questionNumber] ?? question.answer,
      }))
      await updateIndividualForm(id, {...rest, form: answered})
    },
    getAnnouncements: async () =>
      (await getChatMessages({organizationId: Clinic.uuid, individualId})).map(({text}) => text),
  }
}

test('quick answers all arrive, however slow the first is, and the clinic hears once', async () => {
  const {questionnaire, atServer, failNext, getAnnouncements} = await openForm()
  await failNext({status: undefined, delayMs: 300})
  await Promise.all(['Left', 'May', 'A fall'].map(text => sendAnswer(questionnaire, text)))
  expect(await atServer()).toEqual(['Left', 'May', 'A fall'])
  await vi.waitFor(async () =>
    expect(await getAnnouncements()).toEqual([
      `_The "Knee" form has been answered._\n[Form](/form/${questionnaire.saved.id})`,
    ]),
  )
})

test('an answer that fails comes back to its field, and goes out with the next try', async () => {
  const {questionnaire, atServer, failNext} = await openForm()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Left'})
  expect(answerOf(questionnaire.form, 1)).toBe('')
  await sendAnswer(questionnaire, 'Left one')
  expect(await atServer()).toEqual(['Left one', '', ''])

  editAnswer(questionnaire, 1)
  await failNext()
  await expect(sendAnswer(questionnaire, 'Right')).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Right'})
  expect(answerOf(questionnaire.form, 1)).toBe('Left one')
  cancelEdit(questionnaire)
  expect(fieldOf(questionnaire)).toEqual({number: 2, text: ''})
})

test('a failure leaves alone what is being typed; the next answer takes both along', async () => {
  const {questionnaire, atServer, failNext} = await openForm()
  await failNext({delayMs: 100})
  const failing = sendAnswer(questionnaire, 'Left')
  writeAnswer(questionnaire, 'In Ma')
  await expect(failing).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toEqual({number: 2, text: 'In Ma'})
  await sendAnswer(questionnaire, 'In May')
  expect(await atServer()).toEqual(['Left', 'In May', ''])
})

test('an answer whose own answer is lost has arrived, and the clinic hears of the form', async () => {
  const {questionnaire, failNext, getAnnouncements} = await openForm()
  for (const text of ['Left', 'May']) await sendAnswer(questionnaire, text)
  await failNext({status: undefined, isLost: true})
  await sendAnswer(questionnaire, 'A fall')
  await vi.waitFor(async () => expect(await getAnnouncements()).toHaveLength(1))
})

test('what could not be sent waits in its field for a press, unless another device has answered since', async () => {
  const {questionnaire, open, atServer, failNext, answerElsewhere} = await openForm()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  expect(fieldOf(await open())).toEqual({number: 1, text: 'Left'})
  expect(await atServer()).toEqual(['', '', ''])

  await answerElsewhere({1: 'Right'})
  expect(fieldOf(await open())).toEqual({number: 2, text: ''})
  await sendAnswer(questionnaire, 'May')
  expect(await atServer()).toEqual(['Right', 'May', ''])
})

test('a half-made change of an answer outlives a PIN lock', async () => {
  const {questionnaire, open} = await openForm()
  await sendAnswer(questionnaire, 'Left')
  editAnswer(questionnaire, 1)
  writeAnswer(questionnaire, 'Left, and sometimes')
  eventsService.emit('SESSION_CLOSED')
  expect(fieldOf(await open())).toEqual({number: 1, text: 'Left, and sometimes'})
})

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
import {keepAnswers, readAnswers, removeAllAnswers} from './kept-answers'
import {answerOf} from './merge-answers'
import {cancelEdit, editAnswer, fieldOf, writeAnswer} from './questionnaire'
import {openQuestionnaire, sendAnswer, sendKeptAnswers} from './save-answers'

beforeEach(async () => {
  await forgetEverybody()
  await removeAllAnswers()
})
afterEach(() => vi.useRealTimers())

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
  const open = async () => {
    const questionnaire = await openQuestionnaire(() => getIndividualForm(id))
    questionnaire.listeners.add(() => {})
    return questionnaire
  }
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
    /** What is on the device stays, what is in the memory goes. */
    closeApp: () => eventsService.emit('SESSION_CLOSED'),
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
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Left', isEditing: false})
  expect(answerOf(questionnaire.form, 1)).toBe('')
  await sendAnswer(questionnaire, 'Left one')
  expect(await atServer()).toEqual(['Left one', '', ''])

  editAnswer(questionnaire, 1)
  await failNext()
  await expect(sendAnswer(questionnaire, 'Right')).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Right', isEditing: true})
  expect(answerOf(questionnaire.form, 1)).toBe('Left one')
  cancelEdit(questionnaire)
  expect(fieldOf(questionnaire)).toEqual({number: 2, text: '', isEditing: false})
})

test('a failure leaves alone what is being typed; the next answer takes both along', async () => {
  const {questionnaire, atServer, failNext} = await openForm()
  await failNext({delayMs: 100})
  const failing = sendAnswer(questionnaire, 'Left')
  writeAnswer(questionnaire, 'In Ma')
  await expect(failing).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toMatchObject({number: 2, text: 'In Ma'})
  await sendAnswer(questionnaire, 'In May')
  expect(await atServer()).toEqual(['Left', 'In May', ''])
})

test('answers from another device stay, and a text stays with its question', async () => {
  const {questionnaire, open, atServer, answerElsewhere} = await openForm()
  writeAnswer(questionnaire, 'Le')
  await answerElsewhere({1: 'Both', 2: 'May'})
  await open()
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Le', isEditing: true})
  cancelEdit(questionnaire)
  await answerElsewhere({2: 'June'})
  await sendAnswer(questionnaire, 'A fall')
  expect(await atServer()).toEqual(['Both', 'June', 'A fall'])
})

test('what was on its way when the app was closed arrives with the next start', async () => {
  const {questionnaire, open, atServer, failNext, closeApp} = await openForm()
  questionnaire.listeners.clear()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  writeAnswer(questionnaire, 'In Ma')
  closeApp()
  await sendKeptAnswers()
  await vi.waitFor(async () => expect(await atServer()).toEqual(['Left', '', '']))
  closeApp()
  expect(fieldOf(await open())).toMatchObject({number: 2, text: 'In Ma'})
})

test('an answer that was left unsent does not replace a newer one from elsewhere', async () => {
  const {questionnaire, atServer, open, failNext, answerElsewhere, closeApp} = await openForm()
  questionnaire.listeners.clear()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  await answerElsewhere({1: 'Right'})
  closeApp()
  const reopened = await open()
  await reopened.saving
  expect(answerOf(reopened.form, 1)).toBe('Right')
  expect(await atServer()).toEqual(['Right', '', ''])
})

test('a save that was given up and arrives late undoes nothing', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'Date'], now: Date.now()})
  const {questionnaire, atServer, failNext, answerElsewhere} = await openForm()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  await sendAnswer(questionnaire, 'Right')
  await sendAnswer(questionnaire, 'May')
  // As the first save held it.
  await answerElsewhere({1: 'Left', 2: ''})
  await vi.advanceTimersByTimeAsync(61_000)
  await questionnaire.saving
  expect(await atServer()).toEqual(['Right', 'May', ''])
  expect(await readAnswers(questionnaire.key)).toBeUndefined()
})

test('whoever has logged out saves nothing more', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'Date'], now: Date.now()})
  const {questionnaire, atServer, failNext, answerElsewhere, closeApp} = await openForm()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  await sendAnswer(questionnaire, 'Right')
  // What the next save would put right.
  await answerElsewhere({1: 'Left'})
  closeApp()
  await vi.advanceTimersByTimeAsync(61_000)
  await questionnaire.saving
  expect(await atServer()).toEqual(['Left', '', ''])
})

test('what one tab has settled leaves alone what another still has to send', async () => {
  await keepAnswers('knee', {1: {sent: 'Left', status: 'tried'}})
  await keepAnswers('knee', {2: {draft: 'In Ma'}})
  await keepAnswers('knee', {2: {}})
  expect(await readAnswers('knee')).toEqual({1: {sent: 'Left', status: 'tried'}})
})

/*
 * Plays the answering of a form through against the test backend, from the field to the server and
 * on to the clinic's conversation. Each test opens a fresh form, lets chosen saves fail, hang or
 * get lost, and then compares three places: the answer field, the form as the patient sees it and
 * what the server holds.
 */
import {getChatMessages} from '@/backend/messaging/chat-messages'
import {leave} from '@/backend/session/logout'
import {
  addFault,
  addScenario,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
  type TestPerson,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {eventsService} from '@/core/async/events'
import {timeout} from '@/core/async/timeout'
import {individualSuccess} from '@/state/individual'
import type {Contact} from '@/state/records/contact'
import {createIndividualForm, getIndividualForm, updateIndividualForm} from './individual-forms'
import {answerOf, cancelEdit, editAnswer, fieldOf, writeAnswer} from './questionnaire'
import {openQuestionnaire, sendAnswer} from './save-answers'

beforeEach(forgetEverybody)

/** Per has opened a form of three questions. */
const openForm = async () => {
  // Elsa belongs to the same clinic, so that she can take over the device from Per within one
  // workspace.
  const {Clinic, Per, Elsa} = await makeScenario(
    {Clinic: {}},
    {Per: {patientOf: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  const {forms} = await addScenario({
    forms: [{workspace: Clinic.uuid, title: 'Knee', questions: ['Which?', 'Since?', 'Why?']}],
  })
  // Signing in is not enough: the announcement compares the individual in the store with the
  // form's, and is skipped where they differ.
  const enter = async (person: TestPerson) => {
    await signIn(person, Clinic, 'ORGANIZATION_INDIVIDUAL')
    const {individualId: id, firstName, lastName} = person
    store.dispatch(individualSuccess({id, type: 'individual', firstName, lastName} as Contact))
  }
  await enter(Per)
  const {individualId} = Per
  const {id} = await createIndividualForm({
    formTemplateId: forms[0]?.id ?? '',
    individualId,
    organizationId: Clinic.uuid,
  })
  const open = () => openQuestionnaire(() => getIndividualForm(id))
  // Asks the server directly, past the questionnaire, so answers still on their way don't show
  // here.
  const atServer = async () => {
    const form = await getIndividualForm(id)
    return [1, 2, 3].map(number => answerOf(form, number))
  }
  return {
    open,
    atServer,
    questionnaire: await open(),
    // Unless told otherwise, the next save by Per gets one 500. The given fault is spread last, so
    // a test can replace each of these values.
    failNext: (fault = {}) =>
      addFault({
        path: '/individualForms/',
        method: 'PUT',
        person: Per.id,
        status: 500,
        times: 1,
        ...fault,
      }),
    // Saves without the questionnaire, which therefore doesn't learn of it, as with another
    // device. It is a PUT like the others, so a fault that is still waiting would hit it.
    answerElsewhere: async (answers: Record<number, string>) => {
      const {form, ...rest} = await getIndividualForm(id)
      const answered = form.map(question => ({
        ...question,
        answer: answers[question.questionNumber] ?? question.answer,
      }))
      await updateIndividualForm(id, {...rest, form: answered})
    },
    getAnnouncements: async (of = Per) =>
      (await getChatMessages({organizationId: Clinic.uuid, individualId: of.individualId})).map(
        ({text}) => text,
      ),
    Per,
    Elsa,
    enter,
  }
}

test('quick answers all arrive, however slow the first is, and the clinic hears once', async () => {
  const {questionnaire, atServer, failNext, getAnnouncements} = await openForm()
  // Without a status the fault only delays, so the other answers are sent while the first save is
  // under way.
  await failNext({status: undefined, delayMs: 300})
  // No question numbers are given: the texts land in 1, 2 and 3 only if each one counts as an
  // answer before the next call looks for its field.
  await Promise.all(['Left', 'May', 'A fall'].map(text => sendAnswer(questionnaire, text)))
  expect(await atServer()).toEqual(['Left', 'May', 'A fall'])
  // The announcement may come after the sendings have ended, hence the waiting. Comparing the
  // whole list also rules out a second message.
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
  // The failed text must leave the visible form, or question 1 would count as answered and the
  // field would move on to 2.
  expect(answerOf(questionnaire.form, 1)).toBe('')
  await sendAnswer(questionnaire, 'Left one')
  expect(await atServer()).toEqual(['Left one', '', ''])

  editAnswer(questionnaire, 1)
  await failNext()
  await expect(sendAnswer(questionnaire, 'Right')).rejects.toBeTruthy()
  expect(fieldOf(questionnaire)).toEqual({number: 1, text: 'Right'})
  // The field holds the failed change while the form still shows the answer that was saved before.
  expect(answerOf(questionnaire.form, 1)).toBe('Left one')
  cancelEdit(questionnaire)
  // Cancelling drops 'Right' for good, and the field returns to the first question without an
  // answer.
  expect(fieldOf(questionnaire)).toEqual({number: 2, text: ''})
})

test('a failure leaves alone what is being typed; the next answer takes both along', async () => {
  const {questionnaire, atServer, failNext} = await openForm()
  // The delay leaves time to type before the failure comes back.
  await failNext({delayMs: 100})
  const failing = sendAnswer(questionnaire, 'Left')
  writeAnswer(questionnaire, 'In Ma')
  await expect(failing).rejects.toBeTruthy()
  // Putting 'Left' back in the field would overwrite the typing, so question 2 must stay current.
  expect(fieldOf(questionnaire)).toEqual({number: 2, text: 'In Ma'})
  await sendAnswer(questionnaire, 'In May')
  expect(await atServer()).toEqual(['Left', 'In May', ''])
})

test('of two changes, the second takes along the first that has failed', async () => {
  const {questionnaire, atServer, failNext} = await openForm()
  for (const text of ['Left', 'May']) await sendAnswer(questionnaire, text)
  await failNext({delayMs: 100})
  const change = (number: number, text: string) => {
    editAnswer(questionnaire, number)
    return sendAnswer(questionnaire, text)
  }
  // This rejects if either change does, so the first has to succeed too, although the first save
  // gets the 500: the second brings its answer along.
  await Promise.all([change(1, 'Right'), change(2, 'June')])
  expect(await atServer()).toEqual(['Right', 'June', ''])
})

test('changes that fail wait for the next press, also when the form is opened anew', async () => {
  const {questionnaire, open, atServer, failNext} = await openForm()
  for (const text of ['Left', 'May']) await sendAnswer(questionnaire, text)
  // Two faults, one for each change in the loop below.
  await failNext({times: 2})
  // What is begun for the next question stays in the field.
  writeAnswer(questionnaire, 'A fa')
  for (const [number, text] of [
    [1, 'Right'],
    [2, 'June'],
  ] as const) {
    editAnswer(questionnaire, number)
    await expect(sendAnswer(questionnaire, text)).rejects.toBeTruthy()
    // The field is taken by 'A fa', so a failed change stays in what is sent, marked as failed,
    // instead of coming back.
    expect(fieldOf(questionnaire)).toEqual({number: 3, text: 'A fa'})
    expect(questionnaire).toMatchObject({hasFailed: true, sent: {[number]: text}})
  }
  // Opening anew puts the first failed change into the field, ahead of what was begun for question
  // 3.
  expect(fieldOf(await open())).toEqual({number: 1, text: 'Right'})
  await sendAnswer(questionnaire, 'Right')
  // Only 'Right' was pressed again; 'June' went along with it.
  expect(await atServer()).toEqual(['Right', 'June', ''])
})

test('an answer whose own answer is lost has arrived, and the clinic hears of the form', async () => {
  const {questionnaire, failNext, getAnnouncements} = await openForm()
  for (const text of ['Left', 'May']) await sendAnswer(questionnaire, text)
  // Clearing the status lets the save be carried out; only its answer gets lost.
  await failNext({status: undefined, isLost: true})
  await sendAnswer(questionnaire, 'A fall')
  await vi.waitFor(async () => expect(await getAnnouncements()).toHaveLength(1))
})

test('a form that is saved late is not announced by the patient who has signed in meanwhile', async () => {
  const {questionnaire, getAnnouncements, Per, Elsa, enter} = await openForm()
  for (const text of ['Left', 'May']) await sendAnswer(questionnaire, text)
  const letGo = await holdAnswers({path: '/individualForms/', method: 'PUT', person: Per.id})
  const sending = sendAnswer(questionnaire, 'A fall')
  // Wait until the save has reached the server and hangs there without a status. Leaving earlier
  // could end the session before it has gone out.
  await vi.waitFor(async () => {
    const last = (await getRequests(Per, '/individualForms/')).at(-1)
    expect([last?.method, last?.status]).toEqual(['PUT', undefined])
  })
  await leave({dispatch: store.dispatch, navigation: {navigate: noOps}})
  await enter(Elsa)
  await letGo()
  await sending
  // An absence can't be polled for, as an empty list would pass at once. The pause gives a wrong
  // announcement time to arrive.
  await timeout(100)
  expect(await getAnnouncements(Elsa)).toEqual([])
})

test('what could not be sent waits in its field for a press, unless another device has answered since', async () => {
  const {questionnaire, open, atServer, failNext, answerElsewhere} = await openForm()
  await failNext()
  await expect(sendAnswer(questionnaire, 'Left')).rejects.toBeTruthy()
  expect(fieldOf(await open())).toEqual({number: 1, text: 'Left'})
  // Opening the form must not send the text by itself.
  expect(await atServer()).toEqual(['', '', ''])

  await answerElsewhere({1: 'Right'})
  // The server now has an answer to question 1, so 'Left' gives way and the field moves on.
  expect(fieldOf(await open())).toEqual({number: 2, text: ''})
  await sendAnswer(questionnaire, 'May')
  expect(await atServer()).toEqual(['Right', 'May', ''])
})

test('a half-made change of an answer outlives a PIN lock', async () => {
  const {questionnaire, open} = await openForm()
  await sendAnswer(questionnaire, 'Left')
  editAnswer(questionnaire, 1)
  writeAnswer(questionnaire, 'Left, and sometimes')
  // This empties the map of opened questionnaires, so the next opening builds a new one from the
  // draft. The draft must bring back the question being edited as well as the text: question 1 is
  // answered already, and the field would otherwise show question 2.
  eventsService.emit('SESSION_CLOSED')
  expect(fieldOf(await open())).toEqual({number: 1, text: 'Left, and sometimes'})
})

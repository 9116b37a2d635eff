/*
 * Checks that the request on screen belongs to the person asked for last, and that a failure ends
 * in the system message and an error state. Answers are held back or replaced at the test backend
 * to force the order of replies.
 */
import {
  addFault,
  addScenario,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {selectSystemMessage} from '@/state/system-message'
import {fetchRequest} from './fetch-request'

const {dispatch, getState} = store
const isErrorShown = () => selectSystemMessage(getState()).data['contact-requester-fetch-error']

beforeEach(forgetEverybody)

test('a request shows what the person asked for last has answered, with nothing missing', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  const {requesters} = await addScenario({
    requesters: ['Dina', 'Otto'].map(firstName => ({
      workspace: harbour.uuid,
      firstName,
      lastName: 'Kask',
    })),
  })
  const [dina = '', otto = ''] = requesters.map(({id}) => id)
  await signIn(ann, harbour)
  await addFault({path: otto, person: ann.id, body: {id: otto, form: [{answer: 'My back'}]}})
  // Only the first answer about Dina is held, so Otto's overtakes it, and hers arrives when it is
  // no longer wanted.
  const letGo = await holdAnswers({path: dina, person: ann.id, times: 1})

  const late = fetchRequest(dispatch, dina)
  await fetchRequest(dispatch, otto)
  await letGo()
  await late
  // The reply had only an id and one answer; the other fields are filled in.
  expect(getState().request.data).toMatchObject({
    id: otto,
    firstName: '',
    numberOfQuestions: 0,
    form: [{questionNumber: 0, question: '', answer: 'My back'}],
  })

  await addFault({path: dina, person: ann.id, status: 500})
  fetchRequest(dispatch, dina)
  await vi.waitFor(() => expect(isErrorShown()).toBe(true))
  // Otto's answers must be gone too, or they would stand under Dina's failed request.
  expect(getState().request).toMatchObject({error: true, loading: false, data: {id: ''}})
})

// Nobody has signed in, so there is no organization id to ask with.
test('a request that can’t be asked for ends like one that fails', async () => {
  await fetchRequest(dispatch, 'dina')
  expect(isErrorShown()).toBe(true)
  expect(getState().request).toMatchObject({error: true, loading: false})
})

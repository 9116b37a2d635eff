import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {broadcastInitialize, selectBroadcast} from '@/state/broadcast'
import {broadcastMessage} from './broadcast'
import {getChatMessages, broadcastMessage as postBroadcast} from './chat-messages'

const {dispatch, getState} = store
const text = 'Closed on Monday'

const begin = async () => {
  const {ann, bo, cleo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {patientOf: ['harbour']}, cleo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  dispatch(broadcastInitialize())
  const patients = [bo, cleo].map(({individualId}) => individualId)
  const countReceived = () =>
    Promise.all(
      patients.map(
        async id =>
          (await getChatMessages({organizationId: harbour.uuid, individualId: id})).length,
      ),
    )
  return {ann, harbour, patients, countReceived}
}

beforeEach(forgetEverybody)

test('after a failure that came when some had the message, only the others get it', async () => {
  const {ann, harbour, patients, countReceived} = await begin()
  await postBroadcast(harbour.uuid, patients.slice(0, 1), text)
  await addFault({path: 'broadcast', person: ann.id, status: 500, times: 1})
  await expect(broadcastMessage(dispatch, patients, text)).rejects.toBeTruthy()
  expect(selectBroadcast(getState())).toMatchObject({error: true, loading: false})
  expect(await countReceived()).toEqual([1, 0])

  await broadcastMessage(dispatch, patients, text)
  expect(selectBroadcast(getState())).toMatchObject({sent: true, loading: false})
  expect(await countReceived()).toEqual([1, 1])
  // The same words may be sent another time.
  await broadcastMessage(dispatch, patients, text)
  expect(await countReceived()).toEqual([2, 2])
})

test('a late answer leaves the next broadcast as it is', async () => {
  const {ann, patients} = await begin()
  const letGo = await holdAnswers({path: 'broadcast', person: ann.id})
  const sent = broadcastMessage(dispatch, patients, text)
  dispatch(broadcastInitialize())
  await letGo()
  await sent
  expect(selectBroadcast(getState())).toMatchObject({sent: false, loading: false})
})

import {
  addFault,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
} from '@/backend/test-backend'
import {broadcastMessage} from './broadcast'
import {getChatMessages, broadcastMessage as postBroadcast} from './chat-messages'

const text = 'Closed on Monday'

const begin = async () => {
  const {ann, bo, cleo, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, bo: {patientOf: ['harbour']}, cleo: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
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
  const broadcast = {organizationId: harbour.uuid, individuals: patients, text}
  const letGo = await holdAnswers({path: 'broadcast', person: ann.id, status: 500, times: 1})
  const wish = {}
  const sending = broadcastMessage(broadcast, wish)
  await vi.waitFor(async () => expect(await getRequests(ann, 'broadcast')).toHaveLength(1))
  await postBroadcast(harbour.uuid, patients.slice(0, 1), text)
  await letGo()
  await expect(sending).rejects.toBeTruthy()
  expect(await countReceived()).toEqual([1, 0])

  await addFault({path: 'broadcast', person: ann.id, status: 500, times: 1})
  await expect(broadcastMessage(broadcast, wish)).rejects.toBeTruthy()
  await broadcastMessage(broadcast, wish)
  expect(await countReceived()).toEqual([1, 1])
  // The same words may be sent another time.
  await broadcastMessage(broadcast, {})
  expect(await countReceived()).toEqual([2, 2])
})

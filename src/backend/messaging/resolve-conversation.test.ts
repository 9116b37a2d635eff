import {
  addScenario,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {getChatGroupsForRepresentative} from './chat-groups'
import {patientChat} from './chats'
import {fetchHistoricalMessages} from './load-messages'
import {resolveConversation} from './resolve-conversation'

test('what a patient writes while the conversation is being resolved opens it again', async () => {
  const {harbour, ann, elsa} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, elsa: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const patient = {organizationId: harbour.uuid, individualId: elsa.individualId}
  const write = (text: string) =>
    addScenario({messages: [{workspace: harbour.uuid, patient: elsa.id, text}]})
  const isResolved = async () =>
    (await getChatGroupsForRepresentative(ann.representativeId)).some(({resolved}) => resolved)
  await write('Good morning')
  await fetchHistoricalMessages(store.dispatch, patientChat(patient))

  await resolveConversation(patient)
  expect(await isResolved()).toBe(true)

  const letGo = await holdAnswers({path: '/chat/', method: 'PATCH', person: ann.id})
  const resolving = resolveConversation(patient)
  await vi.waitFor(async () => expect(await getRequests(ann, '/group$')).toHaveLength(2))
  await write('My chest hurts')
  await letGo()
  await resolving
  expect(await isResolved()).toBe(false)
})

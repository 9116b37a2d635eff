import {selectMessages} from '@/state/messages'
import {individualChat} from './chats'
import {sendMessage} from './send-message'
import {addFault, forgetEverybody, getRequests, makeScenario, signIn, store} from './test-backend'

beforeEach(forgetEverybody)

test('a message shows at once, and as failed when the server refuses it', async () => {
  const {Clinic, Per} = await makeScenario({Clinic: {}}, {Per: {patientOf: ['Clinic']}})
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  const author = {id: Per.individualId, type: 'individual', firstName: 'Per', lastName: ''} as const
  const send = (text: string) =>
    sendMessage(store.dispatch, individualChat(Clinic.uuid, author.id), author, text)
  const shown = () =>
    selectMessages(store.getState()).data.map(({text, failed = false}) => [text, failed])

  const sending = send('Hello')
  expect(shown()).toEqual([['Hello', false]])
  expect((await sending).failed).toBeFalsy()

  await addFault({path: '/chat/groups/messages', person: Per.id, status: 500})
  expect((await send('Anybody?')).failed).toBe(true)
  expect(shown()).toEqual([
    ['Anybody?', true],
    ['Hello', false],
  ])
  const [posted] = await getRequests(Per, '/chat/groups/messages')
  expect(posted).toMatchObject({status: 200, body: {text: 'Hello', meta: {}}})
})

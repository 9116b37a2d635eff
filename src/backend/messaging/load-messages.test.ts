import {replaceOrganization} from '@/backend/session/session'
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
import {timeout} from '@/core/async/timeout'
import {selectMessages} from '@/state/messages'
import {selectOrgMessages} from '@/state/org-messages'
import type {Message, MessageAuthor} from '@/state/records/message'
import {type Chat, individualChat, patientChat} from './chats'
import {
  fetchHistoricalMessages,
  fetchMoreHistoricalMessages,
  fetchUnreadMessages,
  isBehind,
  unloadMessages,
} from './load-messages'
import {sendMessage} from './send-message'

const {dispatch, getState} = store

/** Ida has a conversation with Per and one with Elsa. */
const openClinic = async (messages = 0) => {
  const {Clinic, Ida, Per, Elsa} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  for (const {id} of [Per, Elsa]) {
    await addScenario({conversations: [{workspace: Clinic.uuid, patient: id, messages}]})
  }
  await signIn(Ida, Clinic)
  const write = ({id}: TestPerson, text: string) =>
    addScenario({messages: [{workspace: Clinic.uuid, patient: id, text}]})
  const [withPer, withElsa] = [Per, Elsa].map(({individualId}) =>
    patientChat({organizationId: Clinic.uuid, individualId}),
  ) as [Chat, Chat]
  const texts = ({individualId}: TestPerson) =>
    selectOrgMessages(getState()).data[individualId]?.map(({text}) => text)
  return {Clinic, Ida, Per, Elsa, withPer, withElsa, write, texts}
}
const nextPage = ({id}: TestPerson, status?: number) => ({
  method: 'GET',
  path: '/chat/groups/messages',
  person: id,
  times: 1,
  status,
})
const numbers = (texts: (string | undefined)[] = []) =>
  texts.map(text => Number.parseInt(text ?? '', 10))

beforeEach(forgetEverybody)

test('a slow answer about one patient leaves the conversation with the next alone', async () => {
  const {Ida, Per, Elsa, withPer, withElsa, write, texts} = await openClinic()
  await write(Per, 'I am Per')
  await write(Elsa, 'I am Elsa')
  const letGo = await holdAnswers(nextPage(Ida))
  const slow = fetchHistoricalMessages(dispatch, withPer)
  await vi.waitFor(async () => expect(await getRequests(Ida, '/messages$')).toHaveLength(1))
  await fetchHistoricalMessages(dispatch, withElsa)
  await letGo()
  await slow
  await write(Elsa, 'Hello?')
  await fetchUnreadMessages(dispatch, withElsa)
  expect([texts(Per), texts(Elsa)]).toEqual([['I am Per'], ['Hello?', 'I am Elsa']])
})

test('a first page that failed comes with the next refresh', async () => {
  const {Ida, Per, withPer, write, texts} = await openClinic()
  await write(Per, 'One')
  await addFault(nextPage(Ida, 500))
  await fetchHistoricalMessages(dispatch, withPer)
  expect(selectOrgMessages(getState())).toMatchObject({error: true, loading: false, data: {}})
  await fetchUnreadMessages(dispatch, withPer)
  expect(selectOrgMessages(getState()).error).toBe(false)

  // What was loaded before stays, and nothing comes twice.
  await addFault(nextPage(Ida, 500))
  await fetchHistoricalMessages(dispatch, withPer)
  expect(texts(Per)).toEqual(['One'])
  await fetchMoreHistoricalMessages(dispatch, withPer)
  await fetchUnreadMessages(dispatch, withPer)
  expect(texts(Per)).toEqual(['One'])
})

test('a conversation knows that its last refresh failed', async () => {
  const {Ida, withPer} = await openClinic()
  await fetchHistoricalMessages(dispatch, withPer)
  await addFault(nextPage(Ida, 500))
  await fetchUnreadMessages(dispatch, withPer)
  expect(isBehind(withPer)).toBe(true)
  await fetchUnreadMessages(dispatch, withPer)
  expect(isBehind(withPer)).toBe(false)
})

test('what is written while a refresh runs comes at once, too', async () => {
  const {Ida, Per, withPer, write, texts} = await openClinic()
  await write(Per, 'One')
  await fetchHistoricalMessages(dispatch, withPer)
  // An answer without news, on its way when there are some.
  const letGo = await holdAnswers(nextPage(Ida, 200))
  const refreshing = fetchUnreadMessages(dispatch, withPer)
  await write(Per, 'Two')
  fetchUnreadMessages(dispatch, withPer)
  await letGo()
  await refreshing
  expect(texts(Per)).toEqual(['Two', 'One'])
})

test('what somebody writes on another device comes too, and all stand in the server’s order', async () => {
  const {Ida, Per, withPer, write, texts} = await openClinic()
  const author = {id: Ida.representativeId, type: 'representative'} as MessageAuthor
  await fetchHistoricalMessages(dispatch, withPer)
  await write(Per, 'May I run?')
  await sendMessage(dispatch, withPer, author, 'Good morning')
  await withPer.sendText({text: 'Not yet'} as Message)
  await write(Per, 'Thanks')
  await fetchUnreadMessages(dispatch, withPer)
  expect(texts(Per)).toEqual(['Thanks', 'Not yet', 'Good morning', 'May I run?'])
})

test('a clock that runs ahead hides no first message', async () => {
  const {Per, withPer, write, texts} = await openClinic()
  vi.useFakeTimers({toFake: ['Date'], now: Date.now() + 3_600_000})
  await fetchHistoricalMessages(dispatch, withPer)
  vi.useRealTimers()
  await write(Per, 'One')
  await fetchUnreadMessages(dispatch, withPer)
  expect(texts(Per)).toEqual(['One'])
})

test('a long conversation comes page by page, without gaps, and can be shortened again', async () => {
  const {Per, withPer, texts} = await openClinic(230)
  const loadMore = () => fetchMoreHistoricalMessages(dispatch, withPer)
  await fetchHistoricalMessages(dispatch, withPer)
  await Promise.all([loadMore(), loadMore()])
  expect(numbers(texts(Per))).toEqual(Array.from({length: 200}, (_, index) => 230 - index))

  const kept = selectOrgMessages(getState()).data[Per.individualId]?.[49]
  if (kept) unloadMessages(dispatch, withPer, kept)
  expect(numbers(texts(Per))).toHaveLength(50)
  while (!selectOrgMessages(getState()).noMoreHistoricalMessages[Per.individualId]) await loadMore()
  expect(numbers(texts(Per))).toEqual(Array.from({length: 230}, (_, index) => 230 - index))
})

test('more news than a refresh can hold leave no gap', async () => {
  const {Clinic, Per, withPer, texts} = await openClinic()
  await fetchHistoricalMessages(dispatch, withPer)
  const conversations = [{workspace: Clinic.uuid, patient: Per.id, messages: 230}]
  await addScenario({conversations})
  await fetchUnreadMessages(dispatch, withPer)
  await fetchMoreHistoricalMessages(dispatch, withPer)
  await fetchMoreHistoricalMessages(dispatch, withPer)
  expect(numbers(texts(Per))).toEqual(Array.from({length: 230}, (_, index) => 230 - index))
})

test('all uploads of a refresh give way to what the server has stored', async () => {
  const {Ida, Per, withPer} = await openClinic()
  const author = {id: Ida.representativeId, type: 'representative'} as MessageAuthor
  await fetchHistoricalMessages(dispatch, withPer)
  const picture = new File(['knee'], 'knee.png', {type: 'image/png'})
  await sendMessage(dispatch, withPer, author, picture)
  await sendMessage(dispatch, withPer, author, picture)
  await fetchUnreadMessages(dispatch, withPer)
  const stored = selectOrgMessages(getState()).data[Per.individualId]
  expect(stored?.map(({attachment}) => Boolean(attachment?.attachmentId))).toEqual([true, true])
})

test('a clinic’s conversation stays out of the one opened while the device looked for unsent messages', async () => {
  const {Clinic, Forest, Per} = await makeScenario(
    {Clinic: {}, Forest: {}},
    {Per: {patientOf: ['Clinic', 'Forest']}},
  )
  await addScenario({
    messages: [{workspace: Clinic.uuid, patient: Per.id, text: 'From the clinic'}],
  })
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  let tell: (answer: object) => void = noOps
  const locks = {request: noOps, query: () => new Promise<object>(resolve => (tell = resolve))}
  Object.assign(navigator, {locks})
  const chat = individualChat({organizationId: Clinic.uuid, individualId: Per.individualId})
  const loading = fetchHistoricalMessages(dispatch, chat)
  await vi.waitFor(async () =>
    expect(await getRequests(Per, '/messages$')).toMatchObject([{status: 200}]),
  )
  await timeout(50)
  await replaceOrganization(Forest)
  tell({held: []})
  await loading
  Object.assign(navigator, {locks: undefined})
  expect(selectMessages(getState()).data).toEqual([])
})

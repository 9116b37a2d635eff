import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {leave} from '@/backend/session/logout'
import {replaceOrganization} from '@/backend/session/session'
import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {changeCurrentContact} from '@/state/contacts'
import {selectGroup} from '@/state/group'
import {findLateFailure} from '@/state/late-failures'
import {selectMessages} from '@/state/messages'
import {selectOrgMessages} from '@/state/org-messages'
import type {Contact} from '@/state/records/contact'
import type {Message, MessageAuthor} from '@/state/records/message'
import {sessionHolder} from '@/state/store/session-holder'
import {forgetChats, memoryOf} from './chat-memory'
import {type Chat, individualChat, patientChat, teamChat} from './chats'
import {messagesResponseConverter} from './convert-message'
import {
  fetchHistoricalMessages,
  fetchUnreadMessages,
  hasArrived,
  viewMessages,
} from './load-messages'
import {resendMessage, sendMessage} from './send-message'

const {dispatch, getState} = store

const makePeople = () =>
  makeScenario({Clinic: {}}, {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}})
type People = Awaited<ReturnType<typeof makePeople>>

interface Opened {
  chat: Chat
  author: MessageAuthor
  personId: string
  getList: () => Message[] | undefined
}
const named = (firstName: string) => ({firstName, lastName: 'Tester'})

const openAsPatient = async ({Clinic, Per}: People): Promise<Opened> => {
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  return {
    chat: individualChat({organizationId: Clinic.uuid, individualId: Per.individualId}),
    author: {id: Per.individualId, type: 'individual', ...named('Per')},
    personId: Per.id,
    getList: () => selectMessages(getState()).data,
  }
}
const openAsRepresentative = async ({Clinic, Ida, Per}: People): Promise<Opened> => {
  await signIn(Ida, Clinic)
  return {
    chat: patientChat({organizationId: Clinic.uuid, individualId: Per.individualId}),
    author: {id: Ida.representativeId, type: 'representative', ...named('Ida')},
    personId: Ida.id,
    getList: () => selectOrgMessages(getState()).data[Per.individualId],
  }
}
const openAsColleague = async (people: People): Promise<Opened> => {
  const opened = await openAsRepresentative(people)
  await refreshContactsAndChatGroups(dispatch)
  return {
    ...opened,
    chat: teamChat(selectGroup(getState()).id),
    getList: () => selectMessages(getState()).data,
  }
}

const shown = ({getList}: Opened) =>
  (getList() ?? []).map(({text, attachment, failed = false}) => [text ?? attachment?.name, failed])
const received = async ({chat}: Opened) =>
  messagesResponseConverter(await chat.getMessages({})).map(({text, attachment, type, meta}) =>
    attachment ? attachment.type : [text, type, meta],
  )
const nextSending = ({personId}: Opened) => ({
  method: 'POST',
  path: '/chat/groups/',
  person: personId,
  status: 500,
  times: 1,
})
const failNext = (opened: Opened) => addFault(nextSending(opened))

const picture = new File(['knee'], 'knee.png', {type: 'image/png'})
const meta = {readReceipt: 'requested'} as const
const confirmed = {type: 'READ_RECEIPT_CONFIRMATION', meta: {readReceipt: 'confirmed'}} as const

beforeEach(forgetEverybody)

test.each([
  [
    'a patient’s text',
    openAsPatient,
    'Hello',
    confirmed,
    Object.values({text: 'Hello', ...confirmed}),
  ],
  ['a patient’s picture', openAsPatient, picture, {}, 'image/png'],
  ['a representative’s text', openAsRepresentative, 'Hello', {meta}, ['Hello', 'TEXT', meta]],
  ['a representative’s picture', openAsRepresentative, picture, {}, 'image/png'],
  ['a colleague’s text', openAsColleague, 'Hello', {meta}, ['Hello', undefined, undefined]],
  ['a colleague’s picture', openAsColleague, picture, {}, 'image/png'],
])('%s shows at once, stays when it fails, and goes out once, as it was', async (...row) => {
  const [, open, content, details, expected] = row
  const opened = await open(await makePeople())
  const {chat, author, getList} = opened
  const label = typeof content === 'string' ? content : content.name

  await failNext(opened)
  const sending = sendMessage(dispatch, chat, author, content, details)
  expect(shown(opened)).toEqual([[label, false]])
  expect((await sending).failed).toBe(true)
  expect(shown(opened)).toEqual([[label, true]])
  expect(await received(opened)).toEqual([])

  const [failed] = getList() ?? []
  // A second tap comes before the first has changed what is seen.
  await Promise.all([1, 2].map(() => resendMessage(dispatch, chat, failed as Message)))
  expect(shown(opened)).toEqual([[label, false]])
  expect(await received(opened)).toEqual([expected])
})

test('a first message shows once and in one row, though the device’s clock is ahead', async () => {
  const opened = await openAsPatient(await makePeople())
  const {chat, author, getList} = opened
  await fetchHistoricalMessages(dispatch, chat)
  vi.useFakeTimers({now: Date.now() + 600_000, toFake: ['Date']})
  const sending = sendMessage(dispatch, chat, author, 'Ill since Monday')
  vi.useRealTimers()
  const {id: rowId} = await sending
  await fetchUnreadMessages(dispatch, chat)
  expect(shown(opened)).toEqual([['Ill since Monday', false]])
  expect(getList()).toMatchObject([{rowId}])
})

test('what is under way or has failed stays when the conversation is loaded anew', async () => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author} = opened
  const send = (text: string) => sendMessage(dispatch, chat, author, text)
  await send('Arrived')
  await failNext(opened)
  await send('Refused')
  const letGo = await holdAnswers(nextSending(opened))
  const sending = send('Still on its way')

  await fetchHistoricalMessages(dispatch, chat)
  expect(shown(opened)).toEqual([
    ['Still on its way', false],
    ['Refused', true],
    ['Arrived', false],
  ])
  await letGo()
  await sending
  expect(shown(opened)[0]).toEqual(['Still on its way', true])
})

test('a text outlives a page that is closed in the moment of its sending', async () => {
  const opened = await openAsPatient(await makePeople())
  await failNext(opened)
  const sending = sendMessage(dispatch, opened.chat, opened.author, 'Ill since Monday')
  expect(JSON.stringify(localStorage)).toContain('Ill since Monday')
  // The next page remembers nothing.
  forgetChats()
  await fetchHistoricalMessages(dispatch, opened.chat)
  expect(shown(opened)).toEqual([['Ill since Monday', true]])
  await sending
})

test('whoever hasn’t seen a message fail is told once', async () => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author} = opened
  dispatch(changeCurrentContact({...named('Per')} as Contact))
  const findNews = () => findLateFailure(sessionHolder.getRoleIndependentUserId())
  vi.useFakeTimers({toFake: ['setTimeout'], shouldAdvanceTime: true})
  const failDuring = async (visitSeconds: number, texts: string[]) => {
    await addFault({...nextSending(opened), times: texts.length})
    const leave = viewMessages(chat)
    await Promise.all(texts.map(text => sendMessage(dispatch, chat, author, text)))
    await vi.advanceTimersByTimeAsync(1_000 * visitSeconds)
    leave()
    await vi.advanceTimersByTimeAsync(2_000)
  }

  await failDuring(2, ['Still here'])
  expect(findNews()).toBeUndefined()

  await failDuring(1, ['Stop today', 'Call me'])
  expect(findNews()).toMatchObject({title: ['Messages', 'Per Tester']})
  expect(await findNews()?.hasArrived?.()).toBe(false)
  viewMessages(chat)()
  expect(findNews()).toBeUndefined()
})

test('a text that was sent doesn’t stay on the device', async () => {
  const {chat, author} = await openAsRepresentative(await makePeople())
  await sendMessage(dispatch, chat, author, 'Your test is positive')
  expect(JSON.stringify(localStorage)).not.toContain('Your test is positive')
})

test('what could not be sent is gone for whoever signs in after a logout', async () => {
  const people = await makePeople()
  const opened = await openAsRepresentative(people)
  await failNext(opened)
  await sendMessage(dispatch, opened.chat, opened.author, 'Not for others')
  await leave({dispatch, navigation: {navigate: noOps}})
  await openAsRepresentative(people)
  await fetchHistoricalMessages(dispatch, opened.chat)
  expect(shown(opened)).toEqual([])
})

test('a message whose answer was lost is not offered again once the server shows it', async () => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author} = opened
  await sendMessage(dispatch, chat, author, 'Yes')
  const sendText = async (message: Message) => {
    await chat.sendText(message)
    throw new TypeError('Failed to fetch')
  }
  await sendMessage(dispatch, {...chat, sendText}, author, 'Yes')
  expect(shown(opened)).toEqual([
    ['Yes', true],
    ['Yes', false],
  ])
  await fetchUnreadMessages(dispatch, chat)
  expect(shown(opened)).toEqual([
    ['Yes', false],
    ['Yes', false],
  ])
})

test.each([
  ['text', 'Take two tablets'],
  ['picture', picture],
])('a %s whose answer was lost arrives once, whoever sends it again', async (_, content) => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author, personId, getList} = opened
  await fetchHistoricalMessages(dispatch, chat)
  const lose = (send: (...details: never[]) => Promise<unknown>) =>
    (async (...details: never[]) => {
      await send(...details)
      throw new TypeError('Failed to fetch')
    }) as never
  const lossy = {...chat, sendText: lose(chat.sendText), sendFile: lose(chat.sendFile)}
  await sendMessage(dispatch, lossy, author, content)
  const memory = memoryOf(chat)
  const [sent] = memory.outbox
  expect(sent && (await hasArrived(chat, memory, sent))).toBe(true)

  const sendAgain = () => resendMessage(dispatch, chat, getList()?.[0] as Message)
  // Nobody can tell whether the server has it.
  await addFault({method: 'GET', path: '/messages', person: personId, status: 500, times: 1})
  await sendAgain()
  expect(getList()).toMatchObject([{failed: true}])
  await sendAgain()
  expect(getList()?.map(({failed}) => failed)).toEqual([undefined])
  expect(await received(opened)).toHaveLength(1)
})

test('what could not be sent stays, also when the same words are sent later', async () => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author} = opened
  await failNext(opened)
  await sendMessage(dispatch, chat, author, 'Take one')
  await sendMessage(dispatch, chat, author, 'Take one')
  const both = [
    ['Take one', true],
    ['Take one', false],
  ]
  await fetchUnreadMessages(dispatch, chat)
  expect(shown(opened).sort().reverse()).toEqual(both)
  // The next page remembers nothing.
  forgetChats()
  await fetchHistoricalMessages(dispatch, chat)
  expect(shown(opened)).toEqual(both)
})

test.each([
  ['before', [false, true]],
  ['after', [true, false]],
])(
  'a word that failed stays after a reload, though an equal one arrived %s it',
  async (_, fails) => {
    const opened = await openAsRepresentative(await makePeople())
    const {chat, author} = opened
    await fetchHistoricalMessages(dispatch, chat)
    for (const isFailing of fails) {
      if (isFailing) await failNext(opened)
      await sendMessage(dispatch, chat, author, 'Ok')
    }
    // The next page remembers nothing.
    forgetChats()
    await fetchHistoricalMessages(dispatch, chat)
    expect(shown(opened)).toEqual([
      ['Ok', true],
      ['Ok', false],
    ])
  },
)

test.each([120_000, -120_000])(
  'with a clock %i ms ahead, what is written while the conversation loads stands there once',
  async ahead => {
    const opened = await openAsPatient(await makePeople())
    const {chat, author, personId} = opened
    await chat.sendText({text: 'Ok'} as Message)
    // Longer than a busy machine's answer about the time takes.
    await timeout(1_000)
    vi.useFakeTimers({now: Date.now() + ahead, toFake: ['Date'], shouldAdvanceTime: true})
    const letGo = await holdAnswers({path: '/chat', method: 'GET', person: personId, times: 1})
    const loading = fetchHistoricalMessages(dispatch, chat)
    await failNext(opened)
    await sendMessage(dispatch, chat, author, 'Ok')
    await sendMessage(dispatch, chat, author, 'Ill since Monday')
    await letGo()
    await loading
    await fetchUnreadMessages(dispatch, chat)
    vi.useRealTimers()
    expect(shown(opened).sort()).toEqual([
      ['Ill since Monday', false],
      ['Ok', false],
      ['Ok', true],
    ])
  },
)

test('a conversation opens with what waits to be sent, also when the server doesn’t tell its time', async () => {
  const opened = await openAsPatient(await makePeople())
  const {chat, author, personId} = opened
  await chat.sendText({text: 'Good morning'} as Message)
  await failNext(opened)
  await sendMessage(dispatch, chat, author, 'Ill since Monday')
  await addFault({path: '/time$', person: personId, status: 500, times: 1})
  await fetchHistoricalMessages(dispatch, chat)
  expect(shown(opened)).toEqual([
    ['Ill since Monday', true],
    ['Good morning', false],
  ])
})

test('the same word that failed while the conversation was loaded anew stays, too', async () => {
  const opened = await openAsRepresentative(await makePeople())
  const {chat, author, personId} = opened
  await fetchHistoricalMessages(dispatch, chat)
  await sendMessage(dispatch, chat, author, 'Yes')
  await fetchUnreadMessages(dispatch, chat)
  const letGo = await holdAnswers({path: '/chat', method: 'GET', person: personId, times: 1})
  const loading = fetchHistoricalMessages(dispatch, chat)
  await failNext(opened)
  await sendMessage(dispatch, chat, author, 'Yes')
  await letGo()
  await loading
  expect(shown(opened)).toEqual([
    ['Yes', true],
    ['Yes', false],
  ])
})

test.each([
  ['another clinic is open', 'Forest'],
  ['a colleague is signed in', 'Clinic'],
] as const)('a text sent again goes nowhere once %s', async (_, next) => {
  const {Clinic, Forest, Ida, Ole} = await makeScenario(
    {Clinic: {}, Forest: {}},
    {Ida: {worksIn: ['Clinic', 'Forest']}, Ole: {worksIn: ['Clinic']}},
  )
  await signIn(Ida, Clinic)
  await refreshContactsAndChatGroups(dispatch)
  const chat = teamChat(selectGroup(getState()).id)
  const author = {id: Ida.representativeId, type: 'representative', ...named('Ida')} as const
  const getList = () => selectMessages(getState()).data
  await sendMessage(dispatch, chat, author, 'Arrived')
  // The page was closed while this one was sent, which may still arrive for a moment.
  await addFault({method: 'POST', path: '/chat/groups/', person: Ida.id, status: 500, times: 1})
  vi.useFakeTimers({now: Date.now() - 14_000, toFake: ['Date']})
  await sendMessage(dispatch, chat, author, 'From Ida')
  vi.useRealTimers()
  forgetChats()
  await fetchHistoricalMessages(dispatch, chat)
  const sendingAgain = resendMessage(dispatch, chat, getList()[0] as Message)
  await chat.sendText({text: 'Written elsewhere'} as Message)

  if (next === 'Forest') await replaceOrganization(Forest)
  else {
    await leave({dispatch, navigation: {navigate: noOps}})
    await signIn(Ole, Clinic)
  }
  await sendingAgain
  expect(getList()).toEqual([])
  const texts = (await chat.getMessages({})).map(({text}) => text)
  expect(texts.sort()).toEqual(['Arrived', 'Written elsewhere'])
})

/*
 * Renders single messages through MessagesHistory inside a stack navigator and checks what the
 * reader sees and what a press sets off. The people, mocks and conversations set up here are
 * shared, and a helper fills in a default message from the patient, of which each test overrides
 * the fields it is about. The tests set a patient's text against a colleague's, and go on to
 * malformed records, ready answers, sending again after a failure and the line below the bubble.
 */
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {fireEvent, screen} from '@testing-library/react'

import type {Chat} from '@/backend/messaging/chats'
import {renderInApp} from '@/components/render-in-app'
import {selectExternalLink} from '@/state/open-external-link'
import type {Contact} from '@/state/records/contact'
import type {Message, MessageAuthor} from '@/state/records/message'
import {
  type Conversation,
  individualConversation,
  patientConversation,
  teamConversation,
} from './conversation'
import {MessagesHistory} from './MessagesHistory'

const Stack = createStackNavigator()

const per = {id: 'per', type: 'individual', firstName: 'per', lastName: 'ALM'} as const
const ida = {id: 'ida', type: 'representative', firstName: 'ida', lastName: ''} as const

/**
 * The odd capitals matter: the footers below expect "Jo Ek", so the name must have been put in
 * title case. The new id makes jo somebody other than ida, with the same type.
 */
const jo = {...ida, id: 'jo', firstName: 'JO', lastName: 'ek'}

const onResend = vi.fn()
const onReply = vi.fn()
const actions = {resend: onResend, reply: onReply}
const sendText = vi.fn(async () => {})
/**
 * Has just the few members these tests need, hence the cast.
 */
const chat = {sendText, getName: () => '', list: {sent: () => ({type: 'SENT'})}} as unknown as Chat
/**
 * The author is the one who reads and writes in the conversation, not the one who wrote the
 * message on show.
 */
const as = (author: MessageAuthor) => ({dispatch: vi.fn(), chat, author})
/**
 * The actions are spread last, so the mocks replace the conversation's own reply and resend.
 * Conversations built without them keep the real reply, which ends in sendText.
 */
const forIda: Conversation = {
  ...patientConversation(as(ida), per as unknown as Contact),
  ...actions,
}
// Clears the recorded calls but keeps the implementations, so sendText still returns a promise.
beforeEach(() => vi.clearAllMocks())

/**
 * The details come last, so a test can also replace createdBy. The default time is 10:30 in UTC,
 * which the footer tests expect to read as "10:30 AM".
 */
const show = async (details: Partial<Message>, conversation = forIda) => {
  const message = {id: '1', createdAt: '2030-05-01T10:30:00.000Z', createdBy: per, ...details}
  return renderInApp(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="chat">
          {() => <MessagesHistory message={message} conversation={conversation} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
}

// Ida reads what per wrote, and the contact isn't marked zuvoTeam, so the bubble is drawn in
// safeMode.
test("a patient's text does nothing in the name of the representative who reads it", async () => {
  const {store, container} = await show({
    text: `<script>alert(1)</script> <img src=x onerror=alert(1)> ![picture](https://spy.example)
      [button](cta:/logout) [path](/logout) [answer](REPLY=I+approve) [script](javascript:alert(1))`,
  })
  // Neither the raw tags nor the Markdown may become elements that load, run or can be pressed as
  // a link or button.
  expect(container.querySelectorAll('script, img, a[href], [role=button]')).toHaveLength(0)
  // The tags stay readable as plain text instead of vanishing.
  screen.getByText(/<script>alert\(1\)<\/script> <img src=x onerror=alert\(1\)>/)

  // The labels are still there to be clicked, but no reply goes out, the path stays put and no
  // link is handed over for opening.
  for (const name of ['button', 'path', 'answer']) fireEvent.click(screen.getByText(name))
  expect(onReply).not.toHaveBeenCalled()
  expect(location.pathname).toBe('/')
  expect(selectExternalLink(store.getState()).openExternalLink).toBe('')
  // Offered for copying; whatever opens links refuses this one.
  fireEvent.click(screen.getByText('script'))
  expect(selectExternalLink(store.getState()).openExternalLink).toBe('javascript:alert(1)')
})

// A number as the meta type still leaves the text to show. A number as the text itself leaves
// nothing to draw, and the row shows the note in its place.
test.each([
  ['is read as far as it goes', {meta: {type: 5}}, 'Hi'],
  ['gives way to a note', {text: 5}, 'Message could not be loaded. Try again.'],
])('what no app of ours has made %s', async (_, details, shown) => {
  // React logs errors that a boundary catches; this keeps them out of the test output.
  vi.spyOn(console, 'error').mockReturnValue()
  // The cast lets values through that the Message type forbids.
  await show({text: 'Hi', ...details} as never)
  screen.getByText(shown)
})

// In Markdown a lone "-" or "+" starts a list item, so a plain parse would swallow the whole
// message.
test.each(['-', '+'])('"%s" is an answer, not an empty list', async text => {
  await show({text})
  screen.getByText(text)
})

test('a colleague may offer buttons and ready answers, which a double click sends once', async () => {
  await show({createdBy: ida, text: '[Go](cta:/contacts) [Yes](REPLY=Yes)'})
  screen.getByRole('button', {name: 'Go'})
  // A double click arrives as two click events whose detail counts up, 1 and then 2. Both are
  // fired here, and one reply is expected.
  for (const detail of [1, 2]) {
    // MouseEvent takes no pointerType in its constructor, so it is assigned afterwards.
    const click = new MouseEvent('click', {bubbles: true, detail})
    fireEvent(screen.getByText('Yes'), Object.assign(click, {pointerType: 'mouse'}))
  }
  expect(onReply.mock.calls).toEqual([['Yes']])
})

/**
 * Spread after createdBy in the test below, so it turns jo's message into one from per, with a
 * different type.
 */
const confirmation = {createdBy: per, type: 'READ_RECEIPT_CONFIRMATION'} as const
// The third entry lists the texts that must reach sendText. "REPLY=Yes+please" arrives as "Yes
// please", the plus read as a space.
test.each<[string, Conversation, string[], Partial<Message>?]>([
  ['the patient', individualConversation(as(per)), ['Yes please']],
  ['nobody from the team chat', teamConversation(as(ida)), []],
  ['nobody from a quotation', individualConversation(as(per)), [], confirmation],
])('a ready answer is sent by %s', async (_, conversation, sent, message) => {
  await show({createdBy: jo, text: '[Yes](REPLY=Yes+please)', ...message}, conversation)
  fireEvent.click(screen.getByText('Yes'))
  // Each call is a list of arguments, so flat() leaves one object per text sent. Lengths are
  // compared too: an empty list means that nothing was sent.
  expect(sendText.mock.calls.flat()).toMatchObject(sent.map(text => ({text})))
})

test('a tap anywhere on a message that failed sends it again, and only that', async () => {
  const failed = {createdBy: ida, failed: true, text: '[Yes](REPLY=Yes)'}
  await show({...failed, meta: {readReceipt: 'requested'}})
  // getByRole throws when it finds several, so the area around the whole message has to be the one
  // button on the screen, despite the ready answer inside.
  fireEvent.click(screen.getByRole('button'))
  // The helper adds id and createdAt, so the message is compared by the fields given here.
  expect(onResend).toHaveBeenCalledWith(expect.objectContaining(failed))
  expect(onReply).not.toHaveBeenCalled()
  expect(screen.queryByText('Confirmation requested')).toBeNull()
})

const inTeam = teamConversation(as(ida))
const forPer = individualConversation(as(per))
const automatic = {isAutomaticallySentByZuvo: true}

// Each row gives the message, the conversation it is read in and the texts expected below it, in
// order. The same message from jo is named to per, to ida and to the team, while ida's own in the
// team chat gets just the time.
test.each<[string, Partial<Message>, Conversation, string[]]>([
  ['of the patient', {}, forIda, ['10:30 AM']],
  ['of a colleague to the patient', {createdBy: jo}, forIda, ['Jo Ek', '10:30 AM']],
  ['of a colleague to the team', {createdBy: jo}, inTeam, ['Jo Ek', '10:30 AM']],
  ['of oneself to the team', {createdBy: ida}, inTeam, ['10:30 AM']],
  ['of the clinic, for the patient', {createdBy: jo}, forPer, ['Jo Ek', '10:30 AM']],
  [
    'of the clinic itself',
    {createdBy: jo, meta: automatic},
    forPer,
    ['Automatic message', '10:30 AM'],
  ],
  ['that failed', {createdBy: jo, failed: true}, forIda, ['Error. Tap to resend.', 'Jo Ek']],
])('below a message %s stands %j', async (_, message, conversation, footer) => {
  const {container} = await show({text: 'Hi', ...message}, conversation)
  // React Native for web puts dir="auto" on its text elements, so this collects the texts in the
  // order of the page: the message first, then the parts of its footer.
  const texts = [...container.querySelectorAll('[dir=auto]')].map(({textContent}) => textContent)
  expect(texts).toEqual(['Hi', ...footer])
})

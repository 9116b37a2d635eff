/*
 * Shows message bubbles from both sides of a conversation, with receipts, forms, templates,
 * failures and difficult texts. The lists are built when the module loads, through `message`,
 * which numbers and dates them in order. `Talk` draws a list for a given conversation, and the
 * same `talk` goes to Amira's and to Elsa's, so the two cards can be compared message by message.
 * The patient's role and record are put into the store once the page has mounted.
 */
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'

import type {Chat} from '@/backend/messaging/chats'
import {noOps} from '@/core/async/do-nothing'
import {
  type Conversation,
  individualConversation,
  patientConversation,
} from '@/messaging/conversation'
import {MessagesHistory} from '@/messaging/MessagesHistory'
import {individualSuccess} from '@/state/individual'
import {updateRole} from '@/state/login-state'
import type {Contact} from '@/state/records/contact'
import type {Message} from '@/state/records/message'
import {Board, Card} from '../Board'

const elsa = {id: 'elsa', type: 'individual', firstName: 'Elsa', lastName: 'Nyström'} as const
/**
 * The case differs from the `Amira Haddad` in the confirmation below, so the page shows how a name
 * entered this way is drawn.
 */
const amira = {id: 'amira', type: 'representative', firstName: 'amira', lastName: 'HADDAD'} as const
const jonas = {id: 'jonas', type: 'representative', firstName: 'Jonas', lastName: 'Berg'} as const

/**
 * Both conversations share a dispatch that does nothing and an empty chat; only their authors and
 * the contact differ.
 */
const on = {dispatch: noOps as never, chat: {} as Chat}
const asAmira = patientConversation({...on, author: amira}, elsa as unknown as Contact)
const asElsa = individualConversation({...on, author: elsa})

/**
 * Shared by all the lists, so ids don't repeat between cards. Messages written inside
 * `ChatBubbles` take new numbers at each render.
 */
let count = 0
const message = (createdBy: Message['createdBy'], details: Partial<Message>): Message => {
  count += 1
  // The first message is at 8:41 and each one after it a minute later; the twentieth would be at
  // 8:60, which `Date` turns into 9:00. `details` is spread last, so it can replace any of these
  // values.
  return {
    id: String(count),
    createdBy,
    createdAt: new Date(2027, 0, 14, 8, 40 + count).toISOString(),
    ...details,
  }
}

const requested = {readReceipt: 'requested'} as const
const confirmed = {readReceipt: 'confirmed'} as const
/**
 * Carries the confirmed text again, along with the time of the original and the names of both
 * people. It is used twice: as sent in `talk`, and as failed in the card of messages not sent.
 */
const confirmation = {
  type: 'READ_RECEIPT_CONFIRMATION',
  text: 'Take it off for the exercises, and **stop** if it hurts.',
  meta: {
    ...confirmed,
    originalCreatedAt: '2027-01-14T08:00:00.000Z',
    readReceiptIndividualFirstName: 'Elsa',
    readReceiptIndividualLastName: 'Nyström',
    readReceiptRepresentativeFirstName: 'Amira',
    readReceiptRepresentativeLastName: 'Haddad',
  },
} as const

/**
 * The bullets are indented by three spaces, which places them under the second numbered item; with
 * less they would leave the list. The backslashes keep the inner backticks from ending the string.
 */
const formatted = `# Your plan

Begin *slowly*, ~~tomorrow~~ **today**:

1. Warm up
2. The bridge
   - ten times
   - [see how](https://clinic.example/bridge)

> It should never hurt.

Write \`ok\` when done.
[Book a time](cta:/meetings)`

/**
 * Puts raw HTML, a script address, a logout button, a ready-made answer and an outside picture
 * into one message, so that a change in what bubbles let through can be seen here.
 */
const hostile = `<img src=x onerror=alert(1)> <b>bold?</b>
[a link](javascript:alert(1)) [a button](cta:/logout) [an answer](REPLY=I+approve)
![a picture](https://pictures.example/1.png)`

/**
 * The order matters for reading it: Elsa's confirmation comes right after the message of Jonas
 * that it quotes. The thumbs-up stands alone, as a text made of nothing but an emoji.
 */
const talk = [
  message(jonas, {text: 'Good morning Elsa! Your new exercises are ready.'}),
  message(elsa, {text: 'Good morning! Should I wear the brace while I do them?'}),
  message(amira, {text: 'Only for walks.', meta: requested}),
  message(jonas, {text: 'Take it off for the exercises, and stop if it hurts.', meta: confirmed}),
  message(elsa, confirmation),
  message(elsa, {text: '👍'}),
  message(amira, {text: 'Your appointment is tomorrow.', meta: {isAutomaticallySentByZuvo: true}}),
]
/**
 * The same formatted text comes from Amira, a colleague and the patient, so that it is seen in
 * each kind of bubble. The long word has no space to wrap at.
 */
const texts = [
  message(amira, {text: formatted}),
  message(jonas, {text: formatted}),
  message(elsa, {text: formatted}),
  message(elsa, {text: hostile}),
  message(elsa, {
    text: 'Donaudampfschifffahrtselektrizitätenhauptbetriebswerkbauunterbeamtengesellschaft',
  }),
]

/**
 * The messages made here differ in `meta`: a result, an appointment with time and place, or just a
 * receipt.
 */
const template = (text: string, meta: Message['meta']) =>
  message(amira, {text, type: 'TEMPLATE', meta})
/**
 * The two form messages have no `type`, so only their text, an underscored line and a link below
 * it, sets them apart from ordinary ones.
 */
const shared = [
  message(amira, {text: '_Amira Haddad has shared the "Knee check-up" form._\n[Form](/form/1)'}),
  message(elsa, {text: '_The "Knee check-up" form has been answered._\n[Form](/form/1)'}),
  template('Your blood test', {templateType: 'result'}),
  template('Knee check-up', {
    templateType: 'appointment',
    dateTime: '2027-01-19 14:30',
    location: 'Harbour Street 4, second floor',
  }),
  template('Before your blood test', confirmed),
  message(jonas, {text: 'Have a look: [Five walks](https://app.zuvo.example/library/gone)'}),
]

/**
 * Only the first message gets the divider, so each list begins with `Today` and has no other.
 */
const Talk = ({messages, conversation}: {messages: Message[]; conversation: Conversation}) => (
  <View style={styles.talk}>
    {messages.map((message, index) => (
      <MessagesHistory
        key={message.id}
        message={message}
        conversation={conversation}
        dividerTitle={index === 0 ? 'Today' : undefined}
      />
    ))}
  </View>
)

/**
 * Created once, outside the components; made during a render, it would be a new navigator each
 * time and lose its state.
 */
const Stack = createStackNavigator()

function ChatBubbles() {
  const dispatch = useDispatch()
  // Effects run after the first render, so the bubbles are drawn once before the role and the
  // record are in the store. Both then hold for the whole page, also for the cards that show
  // Amira's side.
  useEffect(() => {
    dispatch(updateRole('ORGANIZATION_INDIVIDUAL'))
    dispatch(individualSuccess(elsa as unknown as Contact))
  }, [dispatch])
  return (
    <Board>
      <Card title="As a representative sees it: colleague, patient, own, requested, confirmed">
        <Talk messages={talk} conversation={asAmira} />
      </Card>
      <Card title="As the patient sees it">
        <Talk messages={talk} conversation={asElsa} />
      </Card>
      <Card title="Forms, templates and posts">
        <Talk messages={shared} conversation={asAmira} />
      </Card>
      <Card title="Not sent">
        <Talk
          messages={[
            message(amira, {text: 'Perfect, see you on Thursday.', failed: true}),
            message(amira, {text: 'Bring the diary.', failed: true, meta: requested}),
          ]}
          conversation={asAmira}
        />
        <Talk messages={[message(elsa, {...confirmation, failed: true})]} conversation={asElsa} />
      </Card>
      <Card title="Formatted, hostile and long texts">
        <Talk messages={texts} conversation={asAmira} />
      </Card>
    </Board>
  )
}

export default function ChatBubblesPage() {
  return (
    <NavigationContainer>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="bubbles" component={ChatBubbles} />
      </Stack.Navigator>
    </NavigationContainer>
  )
}

/**
 * Equals the padding of `Card` with the sign turned, so the bubbles use the card's full width. The
 * two have to change together.
 */
const styles = StyleSheet.create({talk: {marginHorizontal: -20}})

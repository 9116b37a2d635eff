import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {fireEvent, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {selectExternalLink} from '@/state/open-external-link'
import type {Contact} from '@/state/records/contact'
import type {Message} from '@/state/records/message'
import type {Conversation} from './conversation'
import {MessageBubble} from './MessageBubble'

const Stack = createStackNavigator()

const per = {id: 'per', type: 'individual', firstName: 'per', lastName: 'ALM'} as const
const ida = {id: 'ida', type: 'representative', firstName: 'ida', lastName: ''} as const

/** Draws it for Ida in Per's conversation. */
const show = async (details: Partial<Message>, other: Partial<Conversation> = {}) => {
  const onResend = vi.fn()
  const onReply = vi.fn()
  const message = {id: '1', createdAt: '2030-05-01T10:30:00.000Z', createdBy: per, ...details}
  const conversation = {
    isSender: ({type}: {type: string}) => type === 'representative',
    isSenderColleague: () => false,
    multipleSenders: true,
    currentContact: per as unknown as Contact,
    resend: onResend,
    reply: onReply,
    ...other,
  }
  const {store, container} = await renderInApp(
    <NavigationContainer>
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="chat">
          {() => <MessageBubble message={message} conversation={conversation} />}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  return {store, container, onResend, onReply}
}

test("a patient's text does nothing in the name of the representative who reads it", async () => {
  const {store, container, onReply} = await show({
    text: `<script>alert(1)</script> <img src=x onerror=alert(1)> ![picture](https://spy.example)
      [button](cta:/logout) [path](/logout) [answer](REPLY=I+approve) [script](javascript:alert(1))`,
  })
  expect(container.querySelectorAll('script, img, a[href], [role=button]')).toHaveLength(0)
  screen.getByText(/<script>alert\(1\)<\/script> <img src=x onerror=alert\(1\)>/)

  for (const name of ['button', 'path', 'answer']) fireEvent.click(screen.getByText(name))
  expect(onReply).not.toHaveBeenCalled()
  expect(location.pathname).toBe('/')
  expect(selectExternalLink(store.getState()).openExternalLink).toBe('')
  // Offered for copying; whatever opens links refuses this one.
  fireEvent.click(screen.getByText('script'))
  expect(selectExternalLink(store.getState()).openExternalLink).toBe('javascript:alert(1)')
})

test('a colleague may offer buttons and ready answers', async () => {
  const {onReply} = await show({createdBy: ida, text: '[Go](cta:/contacts) [Yes](REPLY=Yes)'})
  screen.getByRole('button', {name: 'Go'})
  fireEvent.click(screen.getByText('Yes'))
  expect(onReply).toHaveBeenCalledWith('Yes')
})

test('a tap anywhere on a message that failed sends it again, and only that', async () => {
  const failed = {createdBy: ida, failed: true, text: '[Yes](REPLY=Yes)'}
  const {onResend, onReply} = await show({...failed, meta: {readReceipt: 'requested'}})
  fireEvent.click(screen.getByRole('button'))
  expect(onResend).toHaveBeenCalledWith(expect.objectContaining(failed))
  expect(onReply).not.toHaveBeenCalled()
  expect(screen.queryByText('Confirmation requested')).toBeNull()
})

test.each<[string, Partial<Message>, Partial<Conversation>, string[]]>([
  ['a patient in the own conversation', {}, {}, ['10:30 AM']],
  ['a representative', {createdBy: ida}, {}, ['Ida ', '10:30 AM']],
  ['a colleague in the team chat', {}, {multipleSenders: false}, ['Per Alm', '10:30 AM']],
  ['oneself in the team chat', {createdBy: ida}, {multipleSenders: false}, ['10:30 AM']],
  [
    'the clinic by itself',
    {createdBy: ida, meta: {isAutomaticallySentByZuvo: true}},
    {},
    ['Automatic message', '10:30 AM'],
  ],
  ['nobody yet', {createdBy: ida, failed: true}, {}, ['Error. Tap to resend.', 'Ida ']],
])('below a message from %s stands %j', async (_, message, conversation, footer) => {
  const {container} = await show({text: 'Hi', ...message}, conversation)
  const texts = [...container.querySelectorAll('[dir=auto]')].map(({textContent}) => textContent)
  expect(texts).toEqual(['Hi', ...footer])
})

import type {LegendListRef} from '@legendapp/list/react-native'
import {NavigationContainer} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, screen} from '@testing-library/react'
import {createRef} from 'react'

import type {Chat} from '@/backend/messaging/chats'
import {renderInApp} from '@/components/render-in-app'
import {noOps} from '@/core/async/do-nothing'
import type {Conversation} from '@/messaging/conversation'
import type {Message} from '@/state/records/message'
import {MessageList} from './MessageList'

const Stack = createStackNavigator()
const chat = {id: 'elsa'} as Chat
const conversation = {
  isSender: () => false,
  isSenderColleague: () => false,
} as unknown as Conversation
const write = (id: string): Message => ({
  id,
  text: id,
  createdAt: '2030-05-01T10:30:00.000Z',
  createdBy: {id: 'elsa', type: 'individual', firstName: 'Elsa', lastName: 'Nyström'},
})

test.each([
  ['is gone to while the list opens', noOps, 1],
  [
    'leaves whoever has scrolled by then where they are',
    () => fireEvent.wheel(screen.getByRole('region')),
    0,
  ],
  ['later leaves whoever reads older ones where they are', () => vi.advanceTimersByTime(3_000), 0],
])('a message that comes %s', async (_, before, times) => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout']})
  const ref = createRef<LegendListRef>()
  const draw = (...ids: string[]) => (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="chat">
          {() => (
            <MessageList
              ref={ref}
              chat={chat}
              conversation={conversation}
              messages={ids.map(write)}
              noMoreHistoricalMessages
            />
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  )
  const {rerender} = await renderInApp(draw('1'))
  act(() => void before())

  const list = ref.current as LegendListRef
  // Where the race between opening and following can leave it.
  const farUp = {scroll: 0, scrollLength: 800, contentLength: 9_000}
  const state = {...list.getState(), ...farUp, isWithinMaintainScrollAtEndThreshold: false}
  vi.spyOn(list, 'getState').mockReturnValue(state)
  const scrollToEnd = vi.spyOn(list, 'scrollToEnd').mockResolvedValue()

  rerender(draw('2', '1'))
  act(() => vi.advanceTimersByTime(500))
  expect(scrollToEnd).toHaveBeenCalledTimes(times)
})

import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'

import {leaveFor} from './navigation'
import {returnToOpenScreens} from './return-to-open-screens'
import {LOGIN, MEETING_CALL} from './route-names'
import type {Navigation, ScreenProps} from './types'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Nothing = () => null

let navigation: Navigation | undefined
const Call = (props: ScreenProps) => {
  navigation = props.navigation
  return null
}

const openScreens = (names: string[]) => {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <NavigationContainer ref={container} initialState={{routes: names.map(name => ({name}))}}>
      <Navigator UNSTABLE_router={returnToOpenScreens}>
        <Screen name={LOGIN} component={Nothing} />
        <Screen name={MEETING_CALL} component={Call} />
        <Screen name="Above" component={Nothing} />
      </Navigator>
    </NavigationContainer>,
  )
  return container
}

test.each([
  ['leaves what was opened above it', [LOGIN], [{name: LOGIN}, {name: 'Above'}]],
  ['does so, too, where a link had opened it', [], [{name: 'Above'}]],
])('a screen that goes back late %s', (_, beneath, left) => {
  const container = openScreens([...beneath, MEETING_CALL, 'Above'])
  act(() => navigation?.goBack())
  expect(container.getRootState()?.routes).toMatchObject(left)
})

test.each([
  ['opened by its address', [MEETING_CALL]],
  ['opened from where one goes', [LOGIN, MEETING_CALL]],
])('a call %s is gone once it is left', async (_, open) => {
  const container = openScreens(open)
  act(() => leaveFor(navigation as Navigation, LOGIN, {leftMeeting: 'abcd-efgh-ijkl'}))
  expect(container.getRootState()?.routes).toMatchObject([
    {name: LOGIN, params: {leftMeeting: 'abcd-efgh-ijkl'}},
  ])
})

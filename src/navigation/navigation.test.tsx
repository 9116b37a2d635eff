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

test.each([
  ['opened by its address', [MEETING_CALL]],
  ['opened from where one goes', [LOGIN, MEETING_CALL]],
])('a call %s is gone once it is left', async (_, open) => {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <NavigationContainer ref={container} initialState={{routes: open.map(name => ({name}))}}>
      <Navigator UNSTABLE_router={returnToOpenScreens}>
        <Screen name={LOGIN} component={Nothing} />
        <Screen name={MEETING_CALL} component={Call} />
      </Navigator>
    </NavigationContainer>,
  )
  act(() => leaveFor(navigation as Navigation, LOGIN, {leftMeeting: 'abcd-efgh-ijkl'}))
  expect(container.getRootState()?.routes).toMatchObject([
    {name: LOGIN, params: {leftMeeting: 'abcd-efgh-ijkl'}},
  ])
})

import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'

import {updateSession} from '@/state/login-state'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {returnToOpenScreens} from './return-to-open-screens'
import {useHeldRemoval} from './useHeldRemoval'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const store = configureStore()
const ask = vi.fn()

const Start = () => null
const Form = () => {
  useHeldRemoval(() => true, ask)
  return null
}

test('a screen holds back whoever would leave it, but not the way out after a logout', () => {
  const container = createNavigationContainerRef<ParamListBase>()
  render(
    <NavigationContainer ref={container} initialState={{routes: [{name: 'Start'}, {name: 'Form'}]}}>
      <Navigator UNSTABLE_router={returnToOpenScreens}>
        <Screen name="Start" component={Start} />
        <Screen name="Form" component={Form} />
      </Navigator>
    </NavigationContainer>,
  )
  const goToStart = () => {
    act(() => container.navigate('Start'))
    return container.getCurrentRoute()?.name
  }

  store.dispatch(updateSession({userUuid: 'ann'}))
  expect(goToStart()).toBe('Form')
  expect(ask).toHaveBeenCalledOnce()

  // In the same moment, before the screens are drawn anew.
  store.dispatch(resetApp())
  expect(goToStart()).toBe('Start')
  expect(ask).toHaveBeenCalledOnce()
})

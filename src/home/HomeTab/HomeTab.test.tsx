import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {homeTabConfigMissing} from '@/state/home-tab'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {HomeTab} from './HomeTab'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

beforeEach(() => {
  configureStore().dispatch(resetApp())
})

test('offers another try only once the layout could not be had', async () => {
  const {store} = await renderInApp(
    <NavigationContainer>
      <Navigator>
        <Screen name="Home" component={HomeTab} />
      </Navigator>
    </NavigationContainer>,
  )
  expect(screen.queryByText('Error, tap to try again')).toBeNull()
  act(() => {
    store.dispatch(homeTabConfigMissing())
  })
  screen.getByText('Error, tap to try again')
})

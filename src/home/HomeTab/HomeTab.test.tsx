/*
 * Checks with a real store and navigator that the Home tab tells a layout still awaited from one
 * that could not be had: first a spinner, then the offer to try again, never both.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, screen} from '@testing-library/react'

import {renderInApp} from '@/components/render-in-app'
import {homeTabConfigMissing} from '@/state/home-tab'
import {type OrganizationDetails, organizationSuccess} from '@/state/organization'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {HomeTab} from './HomeTab'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()

beforeEach(() => {
  configureStore().dispatch(resetApp())
})

test('waits for the layout, and offers another try only once it could not be had', async () => {
  const {store} = await renderInApp(
    <NavigationContainer>
      <Navigator>
        <Screen name="Home" component={HomeTab} />
      </Navigator>
    </NavigationContainer>,
  )
  // With an id the clinic counts as opened, so the spinner can now only stand for the layout.
  act(() => {
    store.dispatch(organizationSuccess({id: 'harbour'} as OrganizationDetails))
  })
  // getByRole throws when nothing matches, so it needs no expect around it. What must be absent is
  // asked for with queryBy, which gives null instead.
  screen.getByRole('progressbar')
  expect(screen.queryByText('Error, tap to try again')).toBeNull()
  act(() => {
    store.dispatch(homeTabConfigMissing())
  })
  screen.getByText('Error, tap to try again')
  expect(screen.queryByRole('progressbar')).toBeNull()
})

/*
 * Runs the real hook against the test backend and a real navigator, to check that an answer
 * arriving after somebody has left the code screen stores neither a token nor a session. The Code
 * screen renders nothing; it just puts the hook's latest result where the test can call it.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import {createOtp} from '@/backend/session/authentication'
import {savePhoneNumber} from '@/backend/session/session'
import {forgetEverybody, makeScenario, store} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {LOGIN_ENTER_ONE_TIME_PASSWORD, LOGIN_ENTER_PHONE_NUMBER} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {sessionHolder} from '@/state/store/session-holder'
import {useEnterOneTimePassword} from './useEnterOneTimePassword'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
/**
 * Replaced on each render of Code, so read it afresh after every act.
 */
let step: ReturnType<typeof useEnterOneTimePassword>
const Code = (props: object) => {
  step = useEnterOneTimePassword(props as ScreenProps)
  return null
}

test('whoever goes back while the code is checked is not signed in by it', async () => {
  await forgetEverybody()
  const {Per} = await makeScenario({Clinic: {}}, {Per: {patientOf: ['Clinic'], pin: ''}})
  await createOtp(Per.phoneNumber)
  await savePhoneNumber(Per.phoneNumber)
  // The phone number screen lies beneath the code screen, so that onBack has somewhere to go.
  const routes = [{name: LOGIN_ENTER_PHONE_NUMBER}, {name: LOGIN_ENTER_ONE_TIME_PASSWORD}]
  render(
    <Provider store={store}>
      <NavigationContainer initialState={{routes}}>
        <Navigator UNSTABLE_router={returnToOpenScreens}>
          <Screen name={LOGIN_ENTER_PHONE_NUMBER}>{() => null}</Screen>
          <Screen name={LOGIN_ENTER_ONE_TIME_PASSWORD} component={Code} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  act(() => step.onChangeCode('111111'))
  // Submitting and leaving happen in the same tick, before the request can be answered. The wait
  // then gives the answer time to arrive while the screen is out of focus.
  await act(async () => {
    step.onSubmit()
    step.onBack()
    await timeout(300)
  })
  expect(sessionHolder.getOtpAuthToken()).toBeUndefined()
  expect(sessionHolder.hasSession()).toBe(false)
})

import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {leave} from '@/backend/session/logout'
import {forgetEverybody, holdAnswers, makeScenario, signIn, store} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {navigationContainerRef, navigationContainerRefNavigation} from '@/navigation/navigation'
import {INDIVIDUALS_MEETING_CONFIRMATION, LOGIN} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {individualSuccess} from '@/state/individual'
import {selectUserLocalSettings} from '@/state/local-settings'
import {patientMeetingsSuccess} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import {useMeetingConfirmation} from './useMeetingConfirmation'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
let confirmation: ReturnType<typeof useMeetingConfirmation>
const Confirmation = ({navigation}: {navigation: unknown}) => {
  confirmation = useMeetingConfirmation(navigation as Navigation)
  return null
}

test('a late answer about an appointment leaves the next patient’s own to be asked about', async () => {
  await forgetEverybody()
  const {Clinic, Per, Elsa} = await makeScenario(
    {Clinic: {}},
    {Per: {patientOf: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  store.dispatch(individualSuccess({id: Per.individualId} as Contact))
  const meeting = {title: 'Knee', startDateTime: new Date(Date.now() + 1e8)} as Meeting
  store.dispatch(patientMeetingsSuccess([meeting]))
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigationContainerRef}>
        <Navigator initialRouteName={INDIVIDUALS_MEETING_CONFIRMATION}>
          <Screen name={INDIVIDUALS_MEETING_CONFIRMATION} component={Confirmation} />
          <Screen name={LOGIN}>{() => null}</Screen>
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  const letGo = await holdAnswers({path: '/chat/groups/', method: 'POST', person: Per.id})
  await act(async () => {
    confirmation.answer('accept', meeting)
    await leave({dispatch: store.dispatch, navigation: navigationContainerRefNavigation})
  })
  await signIn(Elsa, Clinic, 'ORGANIZATION_INDIVIDUAL')
  await letGo()
  await act(() => timeout(100))
  expect(selectUserLocalSettings(store.getState())['patient-onboarding-completed']).toBe(false)
})

import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import {navigateFromNotification} from '@/backend/push/navigate-from-notification'
import {makeScenario, signIn, store} from '@/backend/test-backend'
import {navigationContainerRef, routeToTab} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {
  MEETING_CALL,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import {selectActionModalState} from '@/state/action-modal'
import type {CallViewProps} from './call-view-props'
import {useEndOfCall} from './useEndOfCall'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Home = () => null
let call: ReturnType<typeof useEndOfCall>
const Call = (props: object) => {
  call = useEndOfCall(props as CallViewProps)
  return null
}

test('a notification opened over the rating of a call leads where it belongs', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  render(
    <Provider store={store}>
      <NavigationContainer
        ref={navigationContainerRef}
        initialState={{routes: [{name: REPRESENTATIVES_HOME}, {name: MEETING_CALL}]}}
      >
        <Navigator UNSTABLE_router={returnToOpenScreens}>
          <Screen name={REPRESENTATIVES_HOME} component={Home} />
          <Screen name={MEETING_CALL} component={Call} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  call.onJoiningStarted('participant')
  act(() => {
    call.handleEndPressed()
  })
  expect(selectActionModalState(store.getState()).dialog?.contentComponent).toBe('CallRating')

  const {representativeId} = ann
  await act(() =>
    navigateFromNotification({
      representativeId,
      organizationId: harbour.uuid,
      groupType: 'ORG_IND',
    }),
  )
  const [name, params] = routeToTab(REPRESENTATIVES_PATIENTS)
  expect(navigationContainerRef.getRootState()?.routes).toMatchObject([{name, params}])
})

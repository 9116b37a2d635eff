import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'

import {inStore, makeScenario, signIn} from '@/backend/test-backend'
import {navigationContainerRef} from '@/navigation/navigation'
import {MEETING_CALL, REPRESENTATIVES_HOME} from '@/navigation/route-names'
import {useNotedPatient} from './useNotedPatient'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Notes = () => {
  useNotedPatient()
  return null
}

test('the notes of a deleted patient lead home, but out of nobody else’s call', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  render(
    <NavigationContainer
      ref={navigationContainerRef}
      initialState={{routes: [{name: 'Notes'}, {name: MEETING_CALL}]}}
    >
      <Navigator>
        <Screen name={REPRESENTATIVES_HOME}>{() => null}</Screen>
        <Screen name="Notes" component={Notes} />
        <Screen name={MEETING_CALL}>{() => null}</Screen>
      </Navigator>
    </NavigationContainer>,
    {wrapper: inStore},
  )
  const nameInFront = () => navigationContainerRef.getCurrentRoute()?.name
  expect(nameInFront()).toBe(MEETING_CALL)
  await act(async () => navigationContainerRef.goBack())
  expect(nameInFront()).toBe(REPRESENTATIVES_HOME)
})

import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, screen, waitFor} from '@testing-library/react'
import {forgetEverybody, makeScenario} from '@/backend/test-backend'
import {renderInApp} from '@/components/render-in-app'
import {eventsService} from '@/core/async/events'
import {LoginStart} from '@/login/start/LoginStart'
import {navigationContainerRef} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {
  LOGIN,
  LOGIN_ENTER_ONE_TIME_PASSWORD,
  LOGIN_ENTER_PHONE_NUMBER,
  MEETING_CALL,
} from '@/navigation/route-names'
import {ActionModalContainer} from './action-modals/ActionModalContainer'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Elsewhere = () => null

/**
 * Waiting for "Log In" makes sure that the start screen is mounted before a test navigates or
 * emits an event, which nobody would hear otherwise.
 */
const open = async () => {
  await forgetEverybody()
  await renderInApp(
    <>
      <NavigationContainer ref={navigationContainerRef}>
        <Navigator screenOptions={{headerShown: false}} UNSTABLE_router={returnToOpenScreens}>
          <Screen name={LOGIN} component={LoginStart} />
          <Screen name={LOGIN_ENTER_PHONE_NUMBER} component={Elsewhere} />
          <Screen name={LOGIN_ENTER_ONE_TIME_PASSWORD} component={Elsewhere} />
          <Screen name={MEETING_CALL} component={Elsewhere} />
        </Navigator>
      </NavigationContainer>
      <ActionModalContainer />
    </>,
  )
  await screen.findByText('Log In')
}
/**
 * The start screen is already open, so the params reach it while it is mounted, as when somebody
 * returns from another screen.
 */
const comeBackWith = (params: object) => act(() => navigationContainerRef.navigate(LOGIN, params))
const currentRoute = () => navigationContainerRef.getCurrentRoute()

test('a guest who has left a call is offered to join it again', async () => {
  await open()
  comeBackWith({leftMeeting: 'abcd-efgh-ijkl'})
  fireEvent.click(await screen.findByText('Rejoin call'))
  // The id arrives as leftMeeting and has to leave as meetingId, unchanged.
  await waitFor(() =>
    expect(currentRoute()).toMatchObject({
      name: MEETING_CALL,
      params: {meetingId: 'abcd-efgh-ijkl'},
    }),
  )
})

// Nothing is pressed here: the phone param alone must lead past the entry of the number, straight
// to that of the code.
test('an address that another screen hands over is sent a code', async () => {
  const {Elsa} = await makeScenario({Clinic: {}}, {Elsa: {patientOf: ['Clinic']}})
  await open()
  comeBackWith({phone: Elsa.phoneNumber})
  await waitFor(() => expect(currentRoute()?.name).toBe(LOGIN_ENTER_ONE_TIME_PASSWORD))
})

test('maintenance is announced until somebody goes on', async () => {
  await open()
  // Emitted within act, so that the state it changes is rendered before the text is looked for.
  act(() => eventsService.emit('SERVICE_UNAVAILABLE'))
  await screen.findByText(/down for maintenance/)
  fireEvent.click(screen.getByText('Log In'))
  // The press must do two things: take the announcement away and still lead on to the phone
  // number.
  await waitFor(() => expect(screen.queryByText(/down for maintenance/)).toBeNull())
  expect(currentRoute()?.name).toBe(LOGIN_ENTER_PHONE_NUMBER)
})

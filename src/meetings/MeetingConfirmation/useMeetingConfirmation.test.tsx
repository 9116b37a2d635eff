/*
 * Tests the hook behind the confirmation screen against a test backend, without drawing the screen
 * itself. setUp signs in a patient, puts one meeting into the store and mounts the hook in a
 * navigator. The tests then call its answer and look at the requests sent and at the store. The
 * hook's latest result is kept in a variable of the module, so setUp must have finished before it
 * is read.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'
import {Provider} from 'react-redux'

import type {Meeting} from '@/api-clients/meetings/MeetingApi'
import {leave} from '@/backend/session/logout'
import {
  addScenario,
  forgetEverybody,
  getRequests,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {timeout} from '@/core/async/timeout'
import {navigationContainerRef, navigationContainerRefNavigation} from '@/navigation/navigation'
import {INDIVIDUALS_MEETING_CONFIRMATION, LOGIN} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {individualSuccess} from '@/state/individual'
import {selectUserLocalSettings} from '@/state/local-settings'
import {patientMeetingsSuccess} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import {selectSystemMessage} from '@/state/system-message'
import {useMeetingConfirmation} from './useMeetingConfirmation'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
let confirmation: ReturnType<typeof useMeetingConfirmation>
/**
 * Only carries the hook's result out of React, so that a test can call answer and read the meeting
 * as of the last drawing.
 */
const Confirmation = ({navigation}: {navigation: unknown}) => {
  confirmation = useMeetingConfirmation(navigation as Navigation)
  return null
}

/** A new patient is asked about an appointment. */
const setUp = async ({isCancelled = false} = {}) => {
  // Both tests share one backend and one store, so the people of an earlier test have to go first.
  await forgetEverybody()
  const {Clinic, Amira, Per, Elsa} = await makeScenario(
    {Clinic: {}},
    {Amira: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}, Elsa: {patientOf: ['Clinic']}},
  )
  await signIn(Per, Clinic, 'ORGANIZATION_INDIVIDUAL')
  store.dispatch(individualSuccess({id: Per.individualId} as Contact))
  const appointment = {workspace: Clinic.uuid, owner: Amira.id, patient: Per.id, title: 'Knee'}
  // For a cancelled appointment the backend holds none, while the store below still gets one, just
  // as after a cancellation since the login.
  const {appointments} = await addScenario({appointments: isCancelled ? [] : [appointment]})
  // 1e8 milliseconds are nearly 28 hours, which keeps the meeting in the future for the whole
  // test.
  const meeting = {
    id: appointments[0]?.id,
    title: 'Knee',
    startDateTime: new Date(Date.now() + 1e8),
    status: 'MEETING_NOT_YET_STARTED',
  } as Meeting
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
  // Counts POSTs alone, so that reading the same path isn't taken for a reply.
  const repliesOfPer = () =>
    getRequests(Per, '/chat/groups/').then(all => all.filter(({method}) => method === 'POST'))
  return {Clinic, Per, Elsa, meeting, repliesOfPer}
}

test('a late answer about an appointment leaves the next patient’s own to be asked about', async () => {
  const {Clinic, Per, Elsa, meeting, repliesOfPer} = await setUp()
  // Holds back the backend's answer to Per's reply until letGo is called, so that the logout and
  // the next login fall in between.
  const letGo = await holdAnswers({path: '/chat/groups/', method: 'POST', person: Per.id})
  await act(async () => {
    confirmation.answer('accept', meeting)
    // The reply must be on its way before the logout. Otherwise answer would already stop at its
    // first check of the focus, and the check after sending would go untested.
    await vi.waitFor(async () => expect(await repliesOfPer()).toHaveLength(1))
    await leave({dispatch: store.dispatch, navigation: navigationContainerRefNavigation})
  })
  await signIn(Elsa, Clinic, 'ORGANIZATION_INDIVIDUAL')
  await letGo()
  // Leaves the rest of answer time to run. There is no event to wait for, as the point is that
  // nothing changes.
  await act(() => timeout(100))
  expect(selectUserLocalSettings(store.getState())['patient-onboarding-completed']).toBe(false)
})

test('nobody accepts an appointment that has been cancelled since the login', async () => {
  const {meeting, repliesOfPer} = await setUp({isCancelled: true})
  expect(confirmation.meeting).toEqual(meeting)
  // No meeting in the backend's empty list has this id, so the hook stops before sending and puts
  // that list into the store, which makes the meeting disappear.
  await act(() => confirmation.answer('accept', meeting))
  expect(await repliesOfPer()).toEqual([])
  expect(confirmation.meeting).toBeUndefined()
  expect(selectSystemMessage(store.getState()).data).toMatchObject({
    'force-patient-meeting-cancelled': true,
  })
})

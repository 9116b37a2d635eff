import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'

import {makeScenario, signIn} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {navigationContainerRef} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {MEETING_CALL, REPRESENTATIVES_HOME} from '@/navigation/route-names'
import {useRunningCall} from '@/navigation/running-call'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {showAttachmentViewer} from '@/state/attachment-viewer'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, getDispatch} from '@/state/store/store-access'
import {navigateFromNotification} from './navigate-from-notification'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Home = () => null
let isInCall = false
const Call = () => {
  useRunningCall('today', isInCall)
  return null
}
let isWriting = false
const Form = () => {
  useHeldRemoval(() => isWriting, noOps)
  return null
}

/**
 * The stack is given as initial state, so a test can begin with one that has no home beneath, as
 * after a reload.
 */
const openScreens = (routes: {name: string; params?: object}[]) =>
  render(
    <NavigationContainer ref={navigationContainerRef} initialState={{routes}}>
      <Navigator UNSTABLE_router={returnToOpenScreens}>
        <Screen name={REPRESENTATIVES_HOME} component={Home} />
        <Screen name="Form" component={Form} />
        <Screen name={MEETING_CALL} component={Call} />
      </Navigator>
    </NavigationContainer>,
  )

const home = {name: REPRESENTATIVES_HOME}
const form = {name: 'Form'}

test.each([
  ['opens its workspace', [home, form], false],
  ['opens it alone after a reload, too', [form], false],
  ['leaves the workspace open for which somebody is asked something', [home, form], true],
  ['leaves it open after a reload, too', [form], true],
])('a notification %s', async (_, open, isHeld) => {
  isWriting = isHeld
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  openScreens(open)

  const {representativeId} = ann
  // An open overlay shows that overlays close even where the workspace then stays as it is.
  getDispatch()?.(showAttachmentViewer({uri: '/elsa.jpg'}))
  await act(() => navigateFromNotification({representativeId, organizationId: forest.uuid}))
  expect(currentState().attachmentViewer.sourceFile).toBeNull()
  // A held form keeps more than the home open, so the navigation returns before it switches:
  // harbour stays, and so do the routes. Otherwise the form goes, the home stands alone, and
  // forest is opened.
  expect(sessionHolder.getOrganizationId()).toBe((isHeld ? harbour : forest).uuid)
  expect(navigationContainerRef.getRootState()?.routes).toMatchObject(isHeld ? open : [home])
})

/**
 * The fixed key marks the screen that was there from the start, since a newly opened one gets a
 * key of its own.
 */
const call = (meetingId: string) => ({name: MEETING_CALL, params: {meetingId}, key: 'open'})

test.each([
  ['takes the place of another', [home, call('yesterday')], false],
  ['takes the place of one that only tells why it could not be joined', [call('today')], false],
  ['changes nothing for whoever is in it, whatever workspace is open', [call('today')], true],
  ['leaves alone what is being written', [call('yesterday'), home, form], false],
])('in browsers, a call’s notification %s', async (_, open, isRunning) => {
  isInCall = isRunning
  // Matters where a form is in the stack: the call must open above it without discarding its text.
  isWriting = true
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  openScreens(open)
  const {representativeId} = ann
  // For the running call the notification names the other workspace, to show that the check for a
  // running call comes before any switch.
  const organizationId = (isRunning ? forest : harbour).uuid
  await act(() => navigateFromNotification({representativeId, organizationId, meetingId: 'today'}))
  const routes = navigationContainerRef.getRootState()?.routes
  // A call on top is replaced, one further down is kept: home and "yesterday" become home and
  // "today", but "yesterday", home and form get "today" as a fourth screen.
  const beneath = open.at(-1)?.name === MEETING_CALL ? open.slice(0, -1) : open
  expect(routes).toMatchObject([...beneath, {name: MEETING_CALL, params: {meetingId: 'today'}}])
  // The routes look alike whether the screen for "today" was kept or opened anew; the key tells
  // the difference.
  expect(routes?.at(-1)?.key === 'open').toBe(isRunning)
})

test('in browsers, nothing leads back into a call that a notification has led away from', async () => {
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  openScreens([call('today')])
  const {representativeId} = ann
  // Without a meeting this leads to the team chat's tab, and the home takes the place of the call
  // instead of lying above it.
  await act(() => navigateFromNotification({representativeId, organizationId: harbour.uuid}))
  expect(navigationContainerRef.getRootState()?.routes).toMatchObject([home])
})

test('whoever has opened a call while another workspace was loading stays in it', async () => {
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  openScreens([home])
  const {representativeId} = ann
  await act(async () => {
    const arrival = navigateFromNotification({representativeId, organizationId: forest.uuid})
    // Must come before the await: the arrival is still busy switching, and finds on its return
    // that more than the home is open. It then gives up its own destination.
    navigationContainerRef.navigate(MEETING_CALL, {meetingId: 'today'})
    await arrival
  })
  expect(navigationContainerRef.getCurrentRoute()?.name).toBe(MEETING_CALL)
})

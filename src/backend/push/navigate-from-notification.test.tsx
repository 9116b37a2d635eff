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

test.each([
  ['opens its workspace', false],
  ['leaves the workspace open for which something is being written', true],
])('a notification %s', async (_, isHeld) => {
  isWriting = isHeld
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  openScreens([{name: REPRESENTATIVES_HOME}, {name: 'Form'}])

  const {representativeId} = ann
  getDispatch()?.(showAttachmentViewer({uri: '/elsa.jpg'}))
  await act(() => navigateFromNotification({representativeId, organizationId: forest.uuid}))
  expect(currentState().attachmentViewer.sourceFile).toBeNull()
  expect(sessionHolder.getOrganizationId()).toBe((isHeld ? harbour : forest).uuid)
})

const home = {name: REPRESENTATIVES_HOME}
const call = (meetingId: string) => ({name: MEETING_CALL, params: {meetingId}, key: 'open'})

test.each([
  ['with what lies above it', [home, call('yesterday'), {name: 'Form'}], false],
  ['that only tells why it could not be joined', [home, call('today')], false],
  ['unless somebody is in it, whatever workspace is open', [home, call('today')], true],
])('in browsers, a call takes the place of the last %s', async (_, open, isRunning) => {
  isInCall = isRunning
  isWriting = false
  const {ann, harbour, forest} = await makeScenario(
    {harbour: {}, forest: {}},
    {ann: {worksIn: ['harbour', 'forest']}},
  )
  await signIn(ann, harbour)
  openScreens(open)
  const {representativeId} = ann
  const organizationId = (isRunning ? forest : harbour).uuid
  await act(() => navigateFromNotification({representativeId, organizationId, meetingId: 'today'}))
  const routes = navigationContainerRef.getRootState()?.routes
  expect(routes).toMatchObject([home, {name: MEETING_CALL, params: {meetingId: 'today'}}])
  expect(routes?.[1]?.key === 'open').toBe(isRunning)
})

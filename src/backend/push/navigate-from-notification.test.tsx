import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render} from '@testing-library/react'

import {makeScenario, signIn} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {navigationContainerRef} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {REPRESENTATIVES_HOME} from '@/navigation/route-names'
import {useHeldRemoval} from '@/navigation/useHeldRemoval'
import {showAttachmentViewer} from '@/state/attachment-viewer'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, getDispatch} from '@/state/store/store-access'
import {navigateFromNotification} from './navigate-from-notification'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Home = () => null
let isWriting = false
const Form = () => {
  useHeldRemoval(() => isWriting, noOps)
  return null
}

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
  render(
    <NavigationContainer
      ref={navigationContainerRef}
      initialState={{routes: [{name: REPRESENTATIVES_HOME}, {name: 'Form'}]}}
    >
      <Navigator UNSTABLE_router={returnToOpenScreens}>
        <Screen name={REPRESENTATIVES_HOME} component={Home} />
        <Screen name="Form" component={Form} />
      </Navigator>
    </NavigationContainer>,
  )

  const {representativeId} = ann
  getDispatch()?.(showAttachmentViewer({uri: '/elsa.jpg'}))
  await act(() => navigateFromNotification({representativeId, organizationId: forest.uuid}))
  expect(currentState().attachmentViewer.sourceFile).toBeNull()
  expect(sessionHolder.getOrganizationId()).toBe((isHeld ? harbour : forest).uuid)
})

import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render, renderHook} from '@testing-library/react'
import {Provider} from 'react-redux'

import {navigateFromNotification} from '@/backend/push/navigate-from-notification'
import {
  addFault,
  forgetEverybody,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {useForm} from '@/components/useForm'
import {noOps} from '@/core/async/do-nothing'
import {navigationContainerRef, routeToTab} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {
  MEETING_CALL,
  REPRESENTATIVES_HOME,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import {selectActionModalState} from '@/state/action-modal'
import {selectSystemMessage} from '@/state/system-message'
import type {CallViewProps} from './call-view-props'
import {type JoiningProps, useJoiningModal} from './joining/useJoiningModal'
import {useEndOfCall} from './useEndOfCall'

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
const Home = () => null
let form: ReturnType<typeof useForm<string, void>>
let question: 'usual' | undefined
const Form = () => {
  const [send, onDone] = [async () => {}, noOps]
  form = useForm({what: 'note', initial: '', question, failureKey: 'failed', send, onDone})
  return null
}
let call: ReturnType<typeof useEndOfCall>
const Call = (props: object) => {
  call = useEndOfCall(props as CallViewProps)
  return null
}
const Joining = ({navigation}: object & Pick<JoiningProps, 'navigation'>) => {
  useJoiningModal({navigation, meetingId: '1', onJoined: noOps, onJoiningStarted: noOps})
  return null
}

const openCall = async (routes: string[]) => {
  const people = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(people.ann, people.harbour)
  render(
    <Provider store={store}>
      <NavigationContainer
        ref={navigationContainerRef}
        initialState={{routes: routes.map(name => ({name}))}}
      >
        <Navigator UNSTABLE_router={returnToOpenScreens}>
          <Screen name={REPRESENTATIVES_HOME} component={Home} />
          <Screen name="Form" component={Form} />
          <Screen name={MEETING_CALL} component={Call} />
          <Screen name="Joining" component={Joining as typeof Home} />
        </Navigator>
      </NavigationContainer>
    </Provider>,
  )
  return people
}

test.each([
  ['a call', [REPRESENTATIVES_HOME, MEETING_CALL]],
  ['a call that a link had opened', [MEETING_CALL]],
])('a notification opened over the rating of %s leaves nothing of it', async (_, open) => {
  const {ann, harbour} = await openCall(open)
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

test.each([
  ['waits for its next opening', undefined],
  ['waits, too, if it asks before it is lost', 'usual'],
] as const)('what is half-written beneath a call %s', async (_, asks) => {
  question = asks
  await openCall([REPRESENTATIVES_HOME, 'Form', MEETING_CALL])
  act(() => form.write('Rest'))
  await act(() => call.handleEndPressed())
  expect(navigationContainerRef.getRootState()?.routes.at(-1)?.name).toBe(REPRESENTATIVES_HOME)
  await act(async () => navigationContainerRef.navigate('Form'))
  expect(form.words).toBe('Rest')
})

test('what is half-written beneath a call that could not be joined waits, too', async () => {
  vi.useFakeTimers({toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true})
  Object.assign(navigator, {mediaDevices: {getUserMedia: async () => ({getTracks: () => []})}})
  question = undefined
  const {ann} = await openCall([REPRESENTATIVES_HOME, 'Form'])
  act(() => form.write('Rest'))
  await addFault({path: '/meetings/1/', method: 'POST', person: ann.id, status: 500})
  await act(async () => navigationContainerRef.navigate('Joining'))
  await vi.waitFor(() =>
    expect(selectSystemMessage(store.getState()).data).toMatchObject({'join-meeting-error': true}),
  )
  await act(() => vi.advanceTimersByTimeAsync(10_000))
  vi.useRealTimers()
  expect(navigationContainerRef.getRootState()?.routes).toHaveLength(1)
  await act(async () => navigationContainerRef.navigate('Form'))
  expect(form.words).toBe('Rest')
})

const openInTab = (meetingId: string, personalInvitationId?: string) => {
  const navigation = {getState: () => ({routes: []}), replace() {}, goBack() {}}
  const props = {navigation, route: {params: {meetingId, personalInvitationId}}}
  const open = () => useEndOfCall(props as unknown as CallViewProps)
  return renderHook(open, {wrapper: inStore}).result
}
const tellOtherTabs = (key: string, newValue: string) => {
  window.dispatchEvent(new StorageEvent('storage', {key, newValue}))
}

test('"End" is heard in the other tabs that are in the call, and in no other call', async () => {
  const [here, there, elsewhere] = [openInTab('1'), openInTab('1'), openInTab('2')]
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(tellOtherTabs)
  await act(async () => {
    here.current.handleEndPressed()
  })
  expect([there.current.isClosed, elsewhere.current.isClosed]).toEqual([true, false])
})

test('whoever gets into their call once more leaves it in the other tab', async () => {
  await forgetEverybody()
  vi.useFakeTimers({toFake: ['Date']})
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(tellOtherTabs)
  const tabs = [
    openInTab('1', 'elsa'),
    openInTab('1', 'karim'),
    openInTab('2', 'elsa'),
    openInTab('1', 'elsa'),
  ]
  const waiting = openInTab('1', 'elsa')
  for (const {current} of tabs) {
    vi.advanceTimersByTime(1)
    await act(async () => current.onConnected())
  }
  vi.useRealTimers()
  const areClosed = [...tabs, waiting].map(({current}) => current.isClosed)
  expect(areClosed).toEqual([true, false, false, false, false])
})

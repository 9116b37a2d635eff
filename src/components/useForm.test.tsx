import {NavigationContainer, NavigationContext, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, render, renderHook} from '@testing-library/react'
import type {ContextType, ReactNode} from 'react'
import {Provider} from 'react-redux'
import {createCaseNote, getCaseNotesByUser} from '@/backend/care/case-notes'
import {ChangedMeanwhile, noteChange, type Wish} from '@/backend/guards/create-once'
import {navigateFromNotification} from '@/backend/push/navigate-from-notification'
import {passcodeLogout} from '@/backend/session/logout'
import {replaceOrganization} from '@/backend/session/session'
import {
  addFault,
  forgetEverybody,
  holdAnswers,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {noOps} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {navigationContainerRef} from '@/navigation/navigation'
import {returnToOpenScreens} from '@/navigation/return-to-open-screens'
import {REPRESENTATIVES_HOME} from '@/navigation/route-names'
import {findLateFailure} from '@/state/late-failures'
import {sessionHolder} from '@/state/store/session-holder'
import {SheetWords, useForm} from './useForm'

const sheetWords = new Map()
const inApp = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>
const asSheet = ({children}: {children: ReactNode}) => (
  <Provider store={store}>
    <SheetWords value={sheetWords}>{children}</SheetWords>
  </Provider>
)

const onDone = vi.fn()
const answers: {resolve: (made: string) => void; reject: (error: Error) => void}[] = []
const send = () =>
  new Promise<string>((resolve, reject) => {
    answers.push({resolve, reject})
  })

const open = (wrapper = inApp, initial = '') =>
  renderHook(() => useForm({what: 'note', initial, failureKey: 'failed', send, onDone}), {wrapper})
type Form = ReturnType<typeof open>

const write = ({result}: Form, words: string) => act(() => result.current.write(words))
const press = ({result}: Form) =>
  act(async () => {
    result.current.submit()
  })
const answer = (how: 'resolve' | 'reject') =>
  act(async () => {
    if (how === 'resolve') answers.shift()?.resolve('made')
    else answers.shift()?.reject(new Error('No connection'))
  })
const next = (wrapper = inApp) => {
  const form = open(wrapper)
  const {words} = form.result.current
  form.unmount()
  return words
}

let enter: () => Promise<void>
beforeEach(async () => {
  await forgetEverybody()
  onDone.mockClear()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  enter = () => signIn(ann, harbour)
  await enter()
})

test('what is written ends with its form, but not by a PIN lock', async () => {
  const left = open()
  write(left, 'Left')
  left.unmount()
  expect(next()).toBe('')

  const locked = open()
  write(locked, 'Locked')
  await passcodeLogout({navigation: {navigate: noOps}})
  locked.unmount()
  await enter()
  expect([next(), next()]).toEqual(['Locked', ''])
})

test('while it is sent, the next form is empty; done, it is gone', async () => {
  const form = open()
  write(form, 'Rest')
  await press(form)
  form.unmount()
  expect(next()).toBe('')
  await answer('resolve')
  expect(next()).toBe('')
  expect(onDone).not.toHaveBeenCalled()
})

test('a failure is told to somebody who has gone on, and the words wait for the next opening', async () => {
  const userId = sessionHolder.getRoleIndependentUserId()
  const form = open()
  write(form, 'Allergic to penicillin')
  await press(form)
  form.unmount()
  await answer('reject')
  const isTold = () => expect(findLateFailure(userId)).toMatchObject({failureKey: 'failed'})
  await vi.waitFor(isTold, {timeout: 5_000})

  const again = open()
  expect(again.result.current.words).toBe('Allergic to penicillin')
  await press(again)
  await answer('resolve')
  expect(findLateFailure(userId)).toBeUndefined()
  expect(next()).toBe('')
})

test('a form that is done beneath another screen leads on when somebody comes back', async () => {
  let comeBack: () => void = noOps
  const addListener = (_: string, onFocus: () => void) => {
    comeBack = onFocus
    return noOps
  }
  const navigation = {isFocused: () => false, getState: () => ({routes: []}), addListener}
  const form = open(({children}) => (
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {inApp({children})}
    </NavigationContext>
  ))
  write(form, 'Rest')
  await press(form)
  await answer('resolve')
  expect(onDone).not.toHaveBeenCalled()
  comeBack()
  expect(onDone).toHaveBeenCalledOnce()
})

test('a sheet that was closed by a slip has its words again, but not once they are sent', async () => {
  const form = open(asSheet)
  write(form, 'Rest')
  form.unmount()
  expect(next()).toBe('')
  const again = open(asSheet)
  expect(again.result.current.words).toBe('Rest')
  await press(again)
  await answer('resolve')
  expect(onDone).toHaveBeenCalledWith('made')
  again.unmount()
  expect(next(asSheet)).toBe('')
})

test('what has failed and what a slip has closed wait beside each other', async () => {
  const first = open(asSheet)
  write(first, 'Allergic to penicillin')
  await press(first)
  first.unmount()
  const second = open(asSheet)
  write(second, 'Rest')
  second.unmount()
  await answer('reject')

  for (const words of ['Allergic to penicillin', 'Rest']) {
    const again = open(asSheet)
    expect(again.result.current.words).toBe(words)
    await press(again)
    await answer('resolve')
    again.unmount()
  }
  expect(next(asSheet)).toBe('')
})

test('a change that was taken back keeps no old record', async () => {
  const form = open(inApp, 'Take 2')
  write(form, 'Take 2x')
  write(form, 'Take 2')
  await passcodeLogout({navigation: {navigate: noOps}})
  form.unmount()
  await enter()
  expect(open(inApp, 'Take 1').result.current.words).toBe('Take 1')
})

test('the second half of the press that brought a colleague’s version saves nothing', async () => {
  const form = open()
  write(form, 'Take 2')
  await press(form)
  await act(async () => answers.shift()?.reject(new ChangedMeanwhile()))
  await press(form)
  expect(answers).toEqual([])
})

test.each([
  ['closes a form that is as it was left', '', 1],
  ['leaves a form open in which somebody goes on', 'Rest, and', 0],
])('what has arrived after all %s', async (_, more, closed) => {
  const tried = {content: 'Rest', at: 0}
  const sendOnce = (_: string, wish: Wish) => {
    wish.onTry?.(tried)
    return send()
  }
  const openAgain = () =>
    renderHook(
      () => useForm({what: 'note', initial: '', failureKey: 'failed', send: sendOnce, onDone}),
      {wrapper: inApp},
    )
  const first = openAgain()
  write(first, 'Rest')
  await press(first)
  await answer('reject')
  first.unmount()

  const second = openAgain()
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  expect(second.result.current.isBusy).toBe(false)
  if (more) write(second, more)
  await answer('resolve')
  expect(onDone).toHaveBeenCalledTimes(closed)
  if (more) expect(second.result.current.words).toBe(more)
})

test('a change whose answer was lost is not saved again by opening its form', async () => {
  const save = vi.fn().mockRejectedValue(new Error('No connection'))
  const change = async (words: string, wish: Wish) => {
    noteChange(wish, words)
    await save()
  }
  const openAgain = () =>
    renderHook(
      () => useForm({what: 'note', initial: '', failureKey: 'failed', send: change, onDone}),
      {wrapper: inApp},
    )
  const first = openAgain()
  act(() => first.result.current.write('Take 1'))
  await press(first)
  first.unmount()
  const second = openAgain()
  await act(() => timeout(100))
  expect(save).toHaveBeenCalledOnce()
  await press(second)
  expect(save).toHaveBeenCalledTimes(2)
})

test('a note that has arrived after all stays beside the next one', async () => {
  const {ann, per, harbour} = await makeScenario(
    {harbour: {}},
    {ann: {worksIn: ['harbour']}, per: {patientOf: ['harbour']}},
  )
  await signIn(ann, harbour)
  const patient = {organizationId: harbour.uuid, individualId: per.individualId}
  const sendNote = (content: string, wish: Wish) => createCaseNote(patient, content, wish)
  const openNote = () =>
    renderHook(
      () =>
        useForm({
          ...{what: 'note', initial: '', failureKey: 'failed', keepsEarlier: true},
          ...{send: sendNote, onDone},
        }),
      {wrapper: inApp},
    )
  const first = openNote()
  act(() => first.result.current.write('Allergic to penicillin'))
  const comeBack = await addFault({path: 'case-notes', person: ann.id, isLost: true})
  await act(() => first.result.current.submit())
  await comeBack()
  first.unmount()

  const letGo = await holdAnswers({path: 'case-notes', method: 'GET', person: ann.id})
  const second = openNote()
  expect(second.result.current.words).toBe('Allergic to penicillin')
  await act(() => timeout(100))
  act(() => second.result.current.write('Sleeps badly'))
  await letGo()
  await act(() => timeout(200))
  await act(() => second.result.current.submit())
  const notes = await getCaseNotesByUser(patient)
  expect(notes.map(({content}) => content).sort()).toEqual([
    'Allergic to penicillin',
    'Sleeps badly',
  ])
})

const {Navigator, Screen} = createStackNavigator<ParamListBase>()
let note: Form['result']['current']
const Home = () => null
const Note = () => {
  note = useForm({what: 'note', initial: '', failureKey: 'failed', send, onDone})
  return null
}

test.each([
  ['the same workspace', 'harbour'],
  ['another one', 'forest'],
] as const)(
  'what a notification from %s has closed waits, until somebody leaves it',
  async (_, from) => {
    const {ann, ...clinics} = await makeScenario(
      {harbour: {}, forest: {}},
      {ann: {worksIn: ['harbour', 'forest']}},
    )
    await signIn(ann, clinics.harbour)
    render(
      <NavigationContainer ref={navigationContainerRef}>
        <Navigator UNSTABLE_router={returnToOpenScreens}>
          <Screen name={REPRESENTATIVES_HOME} component={Home} />
          <Screen name="Note" component={Note} />
        </Navigator>
      </NavigationContainer>,
      {wrapper: inApp},
    )
    const openNote = async () => {
      await act(async () => navigationContainerRef.navigate('Note'))
      const {words} = note
      return words
    }
    await openNote()
    act(() => note.write('Rest'))
    const {representativeId} = ann
    const organizationId = clinics[from].uuid
    await act(() => navigateFromNotification({representativeId, organizationId}))
    if (from === 'forest') {
      expect(await openNote()).toBe('')
      await act(async () => navigationContainerRef.goBack())
      await act(() => replaceOrganization(clinics.harbour))
    }
    expect(await openNote()).toBe('Rest')
    await act(async () => navigationContainerRef.goBack())
    expect(await openNote()).toBe('')
  },
)

test('a sheet that a call has covered keeps its words', () => {
  const navigation = {isFocused: () => false, addListener: () => noOps}
  const covered = open(({children}) => (
    <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
      {asSheet({children})}
    </NavigationContext>
  ))
  write(covered, 'Rest')
  covered.unmount()
  expect(next()).toBe('Rest')
})

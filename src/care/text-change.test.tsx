/*
 * Runs the same editing scenarios against the welcome message and the task form, using a test
 * backend in which texts can be changed behind the form's back. Small components call the real
 * hooks and put what they return into one shared variable, through which the tests type and save.
 * Each test begins with a fresh scenario whose stored text is "Take 2", then compares what the
 * form shows with what the server holds.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, cleanup, render} from '@testing-library/react'

import {fetchTasks} from '@/backend/care/fetch-tasks'
import {createTask, getTasks, updateTask} from '@/backend/care/tasks'
import {passcodeLogout} from '@/backend/session/logout'
import {
  addFault,
  forgetEverybody,
  inStore,
  makeScenario,
  signIn,
  store,
} from '@/backend/test-backend'
import {
  fetchAndUpdateOrganization,
  getOrganization,
  patchOrganization,
} from '@/backend/workspace/organizations'
import {noOps} from '@/core/async/do-nothing'
import {useEditWelcomeMessage} from './EditWelcomeMessage/useEditWelcomeMessage'
import {type Props, useTaskEdit} from './TaskEdit/useTaskEdit'

const {dispatch} = store
const {Navigator, Screen} = createStackNavigator<ParamListBase>()

/**
 * Replaced at each render of either component. Read it anew after every step: a kept copy would
 * hold old text and old handlers.
 */
let form: {text: string; write: (text: string) => void; save: () => unknown; canSave: boolean}
/**
 * Renders nothing, as only the hook matters here. It gives the hook's results the same shape as
 * those of the task, so that the tests need not tell them apart.
 */
const WelcomeMessage = (props: object) => {
  const {welcomeMessage, onWelcomeMessageChange, onSave, saveEnabled} = useEditWelcomeMessage(
    props as Props,
  )
  form = {
    text: welcomeMessage,
    write: onWelcomeMessageChange,
    save: onSave,
    canSave: saveEnabled,
  }
  return null
}
const Task = (props: object) => {
  const {description, onChangeDescription, onSave, canSave} = useTaskEdit(props as Props)
  form = {text: description, write: onChangeDescription, save: onSave, canSave}
  return null
}

/**
 * Sets up one person in one workspace, opens the form and returns the tools that a test needs.
 * Both kinds of text are read and changed through functions with the same signature.
 */
const begin = async (what: string) => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  const organizationId = harbour.uuid
  const owner = {organizationId, representativeUuid: ann.representativeId}
  // Used twice: before the task is created, and at each opening, since a test may have logged out
  // in between.
  const enter = async () => {
    await signIn(ann, harbour)
    await fetchAndUpdateOrganization(dispatch, organizationId)
    await fetchTasks(dispatch)
  }
  await enter()
  await createTask({...owner, description: 'Take 2'}, {})
  const taskId = (await getTasks(owner))[0]?.uuid ?? ''

  const isTask = what === 'task'
  const read = async () =>
    isTask
      ? (await getTasks(owner))[0]?.description
      : (await getOrganization(organizationId)).welcomeMessage
  // Stands for somebody else's change. The organization is patched with a dispatch that does
  // nothing, so this store isn't told of the new message.
  const changeElsewhere = (text: string) =>
    isTask
      ? updateTask({...owner, taskUuid: taskId, taskPatch: {description: text}})
      : patchOrganization(noOps as never, {organizationId, welcomeMessage: text})
  const open = async () => {
    await enter()
    const component = isTask ? Task : WelcomeMessage
    render(
      <NavigationContainer>
        <Navigator>
          <Screen name="Form" component={component} initialParams={{taskId}} />
        </Navigator>
      </NavigationContainer>,
      {wrapper: inStore},
    )
  }
  // The task has this text already, but the welcome message gets it only here. It must come before
  // the opening, which fetches the records that the form starts from.
  await changeElsewhere('Take 2')
  await open()
  return {person: ann.id, read, changeElsewhere, open}
}

const write = (text: string) => act(() => form.write(text))
/**
 * The async callback lets act wait for the promise of the save and the updates that follow from
 * it.
 */
const save = () => act(async () => form.save())

describe.each(['welcome message', 'task'])('a %s', what => {
  test('that was changed elsewhere is shown before it is saved, also after a PIN lock', async () => {
    const {read, changeElsewhere, open} = await begin(what)
    await write('Take 2 with water')
    // The lock and the cleanup take away session and screen, so the draft that shows up below
    // can't come from the state of a mounted component.
    await passcodeLogout({navigation: {navigate: noOps}})
    cleanup()
    await open()
    // Comes after the second opening, so the form still rests on "Take 2" while the server already
    // has "Take 1".
    await changeElsewhere('Take 1')
    await save()
    // Both texts stand one below the other, for the person to sort out. The server keeps "Take 1"
    // until a further save.
    await vi.waitFor(() => expect(form.text).toBe('Take 1\n\nTake 2 with water'))
    expect(await read()).toBe('Take 1')
  })

  test('that was saved from here, though nobody heard of it, is no news', async () => {
    const {person, read} = await begin(what)
    // The server carries out the first PATCH, but its answer gets lost, so the form sees a failure
    // although "Take 1" is stored.
    await addFault({path: '.', method: 'PATCH', person, isLost: true, times: 1})
    await write('Take 1')
    await save()
    await vi.waitFor(async () => expect(await read()).toBe('Take 1'))
    // The stored "Take 1" is no longer the "Take 2" that was opened. It still mustn't count as
    // somebody else's, or the next save would end in a merge instead of storing the longer text.
    await write('Take 1 with water')
    // Saves again at each round, because one try may come before the earlier one has settled.
    await vi.waitFor(async () => {
      await save()
      expect(await read()).toBe('Take 1 with water')
    })
  })
})

test('a welcome message that is saved has nothing left to save, while its screen still shows', async () => {
  const {read} = await begin('welcome message')
  await write('Take 1')
  expect(form.canSave).toBe(true)
  await save()
  // The server has the text before the form has heard of it, so the two are awaited one after the
  // other.
  await vi.waitFor(async () => expect(await read()).toBe('Take 1'))
  await vi.waitFor(() => expect(form.canSave).toBe(false))
  expect(form.text).toBe('Take 1')
})

/*
 * Holds the state and the actions of the task editor, for a new task and for one from the list in
 * the store. The text lives in the form, while the task itself is looked up in the store on each
 * render. Saving and ticking share one function that creates or patches the task. After a
 * successful action the event is tracked, the list is fetched again and the screen is left.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {trackingEventHelper} from '@/backend/analytics/tracking'
import type {TrackingEventName} from '@/backend/analytics/tracking-event-names'
import {changeTask, fetchTasks, taskOwner} from '@/backend/care/fetch-tasks'
import {createTask, deleteTask, getTasks} from '@/backend/care/tasks'
import type {Wish} from '@/backend/guards/create-once'
import {changeText, openText, saveText, type TextChange} from '@/care/text-change'
import {useForm} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_TASKS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_TASK_CREATE, REPRESENTATIVES_TASK_EDIT} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {selectTasksState} from '@/state/tasks'

/**
 * Gives undefined while the list is not loaded as well as for an unknown id, so callers need the
 * status to tell the two apart.
 */
const findTask = (list: ReturnType<typeof selectTasksState>, taskId?: string) =>
  list.status === 'ok' ? list.tasks.find(({uuid}) => uuid === taskId) : undefined

export type Props = ScreenProps<
  typeof REPRESENTATIVES_TASK_EDIT | typeof REPRESENTATIVES_TASK_CREATE
> & {createNew?: boolean}

export const useTaskEdit = ({navigation, route, createNew = false}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const taskId = route.params?.taskId
  const list = useSelector(selectTasksState)
  const task = createNew ? undefined : findTask(list, taskId)
  const isLoading = list.status === 'loading' || list.status === 'uninitialized'
  const completed = task?.complete ?? false

  // A link may lead here before the list has been loaded, and another device may have changed the task since.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    if (!createNew) fetchTasks(dispatch)
    if (task) trackingEventHelper('AGENDA_TASK_OPENED')
  }, [])

  const tell = (event: TrackingEventName) => {
    trackingEventHelper(event)
    fetchTasks(dispatch)
  }
  const leave = () => safelyGoBack(navigation)

  // A new task is created in one request, tick included. For an existing one the text goes first
  // and the tick second: if saving the text throws, the tick is not sent.
  const save = async (change: TextChange, wish: Wish, complete?: boolean) => {
    const owner = assertNonNull(taskOwner())
    const {text: description, opened} = change
    if (createNew) return createTask({...owner, description, complete}, wish)
    const patch = (taskPatch: {description?: string; complete?: boolean}) =>
      changeTask(dispatch, {...owner, taskUuid: assertNonNull(taskId), taskPatch})
    // Another device may have changed the rest.
    if (description !== opened || wish.isOnlyLooking) {
      // The text is read from the server anew, since the one in the store may be old. If the task
      // is no longer in the answer, the text it was opened with stands in.
      const stored =
        (await getTasks(owner)).find(({uuid}) => uuid === taskId)?.description ?? opened
      await saveText(change, {stored, save: () => patch({description}), show: form.write}, wish)
    }
    if (complete !== undefined) await patch({complete})
  }

  // The save function above uses this form for showing text. That works because it runs after the
  // render, when the constant has been set.
  const form = useForm({
    what: 'task',
    about: createNew ? undefined : taskId,
    initial: openText(task?.description),
    question: 'usual',
    failureKey: SYSTEM_MESSAGE_TASKS_GENERIC_ERROR,
    title: 'AGENDA_TASK_LIST_TITLE',
    async send(change, wish) {
      await save(change, wish)
      tell(createNew ? 'AGENDA_TASK_CREATED' : 'AGENDA_TASK_UPDATED')
    },
    onDone: leave,
  })
  const {words, isChanged} = form

  // Saves the typed text along with the tick. For a new task completed is false, so it is created
  // as complete at once.
  const toggle = async (wish: Wish) => {
    await save(words, wish, !completed)
    tell('AGENDA_TASK_COMPLETED')
  }
  // Needs a task from the store and throws before any request without one; canDelete is false in
  // that case.
  const remove = async () => {
    await deleteTask({...assertNonNull(taskOwner()), taskUuid: assertNonNull(task?.uuid)})
    tell('AGENDA_TASK_DELETED')
  }

  // Of a task that was deleted elsewhere, what is written here stays to be read.
  const isOpen = createNew || task || (isChanged && !isLoading)

  // An open task wins over the list's status. Once the list has loaded without the task, the phase
  // is 'missing' if nothing was changed, and 'open' if there is changed text to keep.
  return {
    phase: isOpen ? 'open' : isLoading ? 'loading' : 'missing',
    reload: () => fetchTasks(dispatch),
    description: words.text,
    completed,
    canSave: words.text !== '' && isChanged,
    canToggle: words.text !== '',
    canDelete: Boolean(task),
    isBusy: form.isBusy,
    // The description from the store goes along with the typed text, so that changeText has both
    // at hand.
    onChangeDescription: (text: string) => form.write(changeText(words, text, task?.description)),
    onCancel: leave,
    onSave: form.submit,
    onToggleCompleted: () => form.run(toggle, leave),
    onDelete: () => form.run(remove, leave),
  }
}

import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {fetchTasks, taskOwner} from '@/backend/care/fetch-tasks'
import {createTask, deleteTask, updateTask} from '@/backend/care/tasks'
import {trackingEventHelper} from '@/backend/http/tracking'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {useEditedText} from '@/components/useEditedText'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_TASKS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {REPRESENTATIVES_TASK_CREATE, REPRESENTATIVES_TASK_EDIT} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {selectTasksState} from '@/state/tasks'

const findTask = (list: ReturnType<typeof selectTasksState>, taskId?: string) =>
  list.status === 'ok' ? list.tasks.find(({uuid}) => uuid === taskId) : undefined

export type Props = ScreenProps<
  typeof REPRESENTATIVES_TASK_EDIT | typeof REPRESENTATIVES_TASK_CREATE
> & {createNew?: boolean}

export const useTaskEdit = ({navigation, route, createNew = false}: Props) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const taskId = route.params?.taskId
  const list = useSelector(selectTasksState)
  const task = createNew ? undefined : findTask(list, taskId)
  const isLoading = list.status === 'loading' || list.status === 'uninitialized'
  const {
    text: description,
    isChanged,
    ...draft
  } = useEditedText({what: 'task', about: createNew ? undefined : taskId}, task?.description)
  const [isBusy, runOnce] = useBusy()
  const {setDirty} = useConfirmNavigatingAway({onDiscard: draft.forget})
  useEffect(() => setDirty(isChanged), [isChanged, setDirty])
  const completed = task?.complete ?? false

  // A link may lead here before the list has been loaded, and another device may have changed the task since.
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the screen opens
  useEffect(() => {
    if (!createNew) fetchTasks(dispatch)
    if (task) trackingEventHelper('AGENDA_TASK_OPENED')
  }, [])

  /** Does it, and leaves. A failure keeps everything as it is. */
  const finish = (event: string, send: (owner: Owner) => Promise<unknown>) =>
    runOnce(() =>
      attempt(SYSTEM_MESSAGE_TASKS_GENERIC_ERROR, async () => {
        await send(assertNonNull(taskOwner()))
        // Also behind a PIN lock: what has arrived must not be offered again.
        setDirty(false)
        draft.forget()
        trackingEventHelper(event)
        fetchTasks(dispatch)
        if (navigation.isFocused()) safelyGoBack(navigation)
      }),
    )

  /** Sends only what was changed here: another tab may have changed the rest. */
  const save = async (owner: Owner, change: {complete?: boolean} = {}) => {
    if (createNew) return createTask({...owner, description, ...change})
    const taskUuid = assertNonNull(taskId)
    if (!isChanged) return updateTask({...owner, taskUuid, taskPatch: change})
    await fetchTasks(dispatch)
    const newest = findTask(selectTasksState(currentState()), taskUuid)
    if (newest) draft.requireSeen(newest.description)
    return updateTask({...owner, taskUuid, taskPatch: {...change, description}})
  }

  // Of a task that was deleted elsewhere, what is written here stays to be read.
  const isOpen = createNew || task || (isChanged && !isLoading)

  return {
    phase: isOpen ? 'open' : isLoading ? 'loading' : 'missing',
    reload: () => fetchTasks(dispatch),
    description,
    completed,
    canSave: description !== '' && isChanged,
    canToggle: description !== '',
    canDelete: Boolean(task),
    isBusy,
    onChangeDescription: draft.change,
    onCancel: () => safelyGoBack(navigation),
    onSave: () =>
      finish(createNew ? 'AGENDA_TASK_CREATED' : 'AGENDA_TASK_UPDATED', owner => save(owner)),
    onToggleCompleted: () =>
      finish('AGENDA_TASK_COMPLETED', owner => save(owner, {complete: !completed})),
    onDelete: () =>
      finish('AGENDA_TASK_DELETED', owner =>
        deleteTask({...owner, taskUuid: assertNonNull(task?.uuid)}),
      ),
  }
}

type Owner = NonNullable<ReturnType<typeof taskOwner>>

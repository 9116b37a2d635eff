/*
 * Feeds a task list from the store and saves ticks so that rows keep their places while somebody
 * goes through them. A tick freezes the list as shown, sends the flipped state, then fetches the
 * tasks again. The two returned lists are cut from the frozen copy, while findNewest looks in the
 * store. Once no save is running, a pause passes and the copy is let go; leaving the screen drops
 * it at once.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useEffect, useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {TaskDto} from '@/api-clients/organizations/TasksApi'
import {trackingEventHelper} from '@/backend/analytics/tracking'
import {fetchTasks, taskOwner} from '@/backend/care/fetch-tasks'
import {updateTask} from '@/backend/care/tasks'
import {useAttempt} from '@/components/overlays/useAttempt'
import {SYSTEM_MESSAGE_TASKS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {REPRESENTATIVES_TASK_CREATE, REPRESENTATIVES_TASK_EDIT} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'
import {selectTasks, selectTasksState} from '@/state/tasks'

/** Whoever ticks several tasks needs no longer to read the next. */
const LONGEST_PAUSE = 5_000

export const useTaskList = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt({title: 'AGENDA_TASK_LIST_TITLE'})
  const {status} = useSelector(selectTasksState)
  const tasks = useSelector(selectTasks)
  const [tasksInFlight, setTasksInFlight] = useState<string[]>([])
  /** As they stood at the first tick. Sorted anew at each, others would lie where somebody ticks the next. */
  const [held, hold] = useState<TaskDto[]>()
  const placed = held ?? tasks

  useEffect(() => {
    // A further tick changes tasksInFlight, which clears the running timer, so the pause counts
    // from the end of the last save.
    if (!held || tasksInFlight.length) return
    const timer = setTimeout(() => hold(undefined), LONGEST_PAUSE)
    return () => clearTimeout(timer)
  }, [held, tasksInFlight])

  useEffect(() => {
    fetchTasks(dispatch)
  }, [dispatch])
  useFocusEffect(
    useCallback(() => {
      trackingEventHelper('AGENDA_TASKS_LISTED')
      // Whoever adds a task meanwhile finds it there.
      return () => hold(undefined)
    }, []),
  )

  const onItemToggle = async ({uuid, complete}: TaskDto) => {
    const owner = taskOwner()
    if (!owner || tasksInFlight.includes(uuid)) return
    // If a list is held already, placed is that list, so a second tick keeps the order of the
    // first.
    hold(placed)
    setTasksInFlight(inFlight => [...inFlight, uuid])
    const save = async () => {
      await updateTask({...owner, taskUuid: uuid, taskPatch: {complete: !complete}})
      trackingEventHelper('AGENDA_TASK_COMPLETED')
      await fetchTasks(dispatch)
    }
    await attempt(SYSTEM_MESSAGE_TASKS_GENERIC_ERROR, save, undefined, uuid)
    // Saves may overlap, so each takes its own id out of the latest list and not out of the one
    // this closure saw.
    setTasksInFlight(inFlight => inFlight.filter(id => id !== uuid))
  }

  return {
    status,
    reload: () => fetchTasks(dispatch),
    completedTasks: placed.filter(({complete}) => complete),
    uncompletedTasks: placed.filter(({complete}) => !complete),
    // A row ticked a moment ago still lies in its old group with its old state. This gives its
    // record from the store, or the row itself if the store has it no longer.
    findNewest: (task: TaskDto) => tasks.find(({uuid}) => uuid === task.uuid) ?? task,
    tasksInFlight,
    onNewTask: () => navigation.navigate(REPRESENTATIVES_TASK_CREATE),
    onItemPress: ({uuid}: TaskDto) =>
      navigation.navigate(REPRESENTATIVES_TASK_EDIT, {taskId: uuid}),
    onItemToggle,
  }
}

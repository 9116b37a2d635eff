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
import {selectCompletedTasks, selectTasksState, selectUncompletedTasks} from '@/state/tasks'

export const useTaskList = ({navigation}: ScreenProps) => {
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const {status} = useSelector(selectTasksState)
  const [tasksInFlight, setTasksInFlight] = useState<string[]>([])

  useEffect(() => {
    fetchTasks(dispatch)
  }, [dispatch])
  useFocusEffect(
    useCallback(() => {
      trackingEventHelper('AGENDA_TASKS_LISTED')
    }, []),
  )

  const onItemToggle = async ({uuid, complete}: TaskDto) => {
    const owner = taskOwner()
    if (!owner || tasksInFlight.includes(uuid)) return
    setTasksInFlight(inFlight => [...inFlight, uuid])
    await attempt(SYSTEM_MESSAGE_TASKS_GENERIC_ERROR, async () => {
      await updateTask({...owner, taskUuid: uuid, taskPatch: {complete: !complete}})
      trackingEventHelper('AGENDA_TASK_COMPLETED')
      await fetchTasks(dispatch)
    })
    setTasksInFlight(inFlight => inFlight.filter(id => id !== uuid))
  }

  return {
    status,
    reload: () => fetchTasks(dispatch),
    completedTasks: useSelector(selectCompletedTasks),
    uncompletedTasks: useSelector(selectUncompletedTasks),
    tasksInFlight,
    onNewTask: () => navigation.navigate(REPRESENTATIVES_TASK_CREATE),
    onItemPress: ({uuid}: TaskDto) =>
      navigation.navigate(REPRESENTATIVES_TASK_EDIT, {taskId: uuid}),
    onItemToggle,
  }
}

import {load, storeSaved} from '@/backend/guards/load'
import {ignoreError} from '@/core/async/do-nothing'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {selectTasksState, tasksError, tasksLoad, tasksSuccess} from '@/state/tasks'
import {getTasks, updateTask} from './tasks'

/** Whose tasks they are: the signed-in professional's in the open workspace. */
export const taskOwner = () => {
  const representativeUuid = sessionHolder.getRepresentativeId()
  const organizationId = sessionHolder.getOrganizationId()
  return representativeUuid && organizationId ? {representativeUuid, organizationId} : undefined
}

/** Never fails: the store tells how it ended. */
export const fetchTasks = async (dispatch: Dispatch) => {
  const owner = taskOwner()
  if (!owner) {
    dispatch(tasksError())
    return
  }
  await load(dispatch, {
    what: 'tasks',
    organizationId: owner.organizationId,
    begin: tasksLoad,
    ask: () => getTasks(owner),
    store: tasksSuccess,
    fail: tasksError,
  }).catch(ignoreError)
}

/** The list has it at once: whoever opens the task again goes on from there. */
export const changeTask = async (dispatch: Dispatch, change: Parameters<typeof updateTask>[0]) => {
  const changed = await updateTask(change)
  const list = selectTasksState(currentState())
  if (list.status !== 'ok') return
  const tasks = list.tasks.map(task => (task.uuid === changed.uuid ? changed : task))
  const {organizationId} = change
  storeSaved(dispatch, {what: 'tasks', organizationId, action: tasksSuccess(tasks)})
}

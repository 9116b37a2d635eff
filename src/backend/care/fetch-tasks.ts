import {load} from '@/backend/guards/load'
import {ignoreError} from '@/core/async/do-nothing'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'
import {tasksError, tasksLoad, tasksSuccess} from '@/state/tasks'
import {getTasks} from './tasks'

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

/*
 * Keeps a list of tasks together with its loading status, and hands it to readers as a plain
 * array. The actions replace the whole list; nothing is merged.
 */
import {createSelector} from 'reselect'

import type {TaskDto} from '@/api-clients/organizations/TasksApi'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type Tasks = Loadable<{tasks: TaskDto[]}>

/** The signed-in representative's own tasks. Once loaded, they stay while they are loaded again. */
export const tasksReducer = createReducer({status: 'uninitialized'} as Tasks, {
  TASKS_LOAD: (state): Tasks => (state.status === 'ok' ? state : {status: 'loading'}),
  TASKS_SUCCESS: (_, tasks: TaskDto[]): Tasks => ({status: 'ok', tasks}),
  // A failed reload keeps the old list and the status 'ok', so 'error' shows only when nothing had
  // loaded before.
  TASKS_ERROR: (state): Tasks => (state.status === 'ok' ? state : {status: 'error'}),
})

export const tasksLoad = () => ({type: 'TASKS_LOAD'})
export const tasksSuccess = (tasks: TaskDto[]) => ({type: 'TASKS_SUCCESS', payload: tasks})
export const tasksError = () => ({type: 'TASKS_ERROR'})

export const selectTasksState = (state: RootState) => state.tasks
/**
 * Memoized, so the empty array stays the same object until the tasks state changes.
 */
export const selectTasks = createSelector(selectTasksState, state =>
  state.status === 'ok' ? state.tasks : [],
)

/*
 * Keeps a single loading flag. It starts as true, so loading is reported until
 * `updateWorkspaceLoading(false)` is dispatched.
 */
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

export const workspaceReducer = createReducer(
  {loading: true},
  {WORKSPACE_LOADING: (_, {loading}: {loading: boolean}) => ({loading})},
)

export const updateWorkspaceLoading = (loading: boolean) => ({
  type: 'WORKSPACE_LOADING',
  payload: {loading},
})

/** Whether a workspace is being opened. */
export const selectWorkspaceLoading = (state: RootState) => state.workspace.loading

import type {ChatGroup} from './records/chat-group'
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

interface GroupState {
  data: ChatGroup
  error: boolean
  errorDetails?: unknown
}

const initial: GroupState = {
  data: {
    id: '',
    groupType: 'ORG_IND',
    individualId: '',
    organizationId: '',
    numberOfUnreadMessages: 0,
    latestMessageTime: '',
    assignedReps: [],
    assignedRepsMap: new Map(),
  },
  error: false,
}

/** The team chat of the workspace's colleagues. */
export const groupReducer = createReducer(initial, {
  GROUP_SUCCESS: (_, data: ChatGroup) => ({data, error: false}),
  GROUP_FAILURE: ({data}, errorDetails: unknown) => ({data, error: true, errorDetails}),
})

export const groupSuccess = (group: ChatGroup) => ({type: 'GROUP_SUCCESS', payload: group})
export const groupFailure = (error: unknown) => ({type: 'GROUP_FAILURE', payload: error})

export const selectGroup = (state: RootState) => state.group.data

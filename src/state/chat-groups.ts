import {createSelector} from 'reselect'

import type {ChatGroupDto} from '@/api-clients/chat-groups'
import {createReducer} from './store/create-reducer'
import type {Loadable} from './store/loadable'
import type {RootState} from './store/root-reducer'

type ChatGroups = Loadable<{groupsById: Map<string, ChatGroupDto>}>

const byId = (groups: ChatGroupDto[]) =>
  new Map(groups.flatMap(group => (group.groupId ? [[group.groupId, group] as const] : [])))

/** The signed-in representative's conversations in all workspaces, as the server sent them. */
export const chatGroupsReducer = createReducer({status: 'uninitialized'} as ChatGroups, {
  CHAT_GROUPS_SUCCESS: (_, groups: ChatGroupDto[]): ChatGroups => ({
    status: 'ok',
    groupsById: byId(groups),
  }),
  CHAT_GROUP_SUCCESS: (state, group: ChatGroupDto) =>
    state.status === 'ok' && group.groupId
      ? {...state, groupsById: new Map(state.groupsById).set(group.groupId, group)}
      : state,
})

export const chatGroupsSuccess = (groups: ChatGroupDto[]) => ({
  type: 'CHAT_GROUPS_SUCCESS',
  payload: groups,
})
export const chatGroupSuccess = (group: ChatGroupDto) => ({
  type: 'CHAT_GROUP_SUCCESS',
  payload: group,
})

export const selectAllChatGroups = createSelector(
  (state: RootState) => state.chatGroups,
  chatGroups => (chatGroups.status === 'ok' ? [...chatGroups.groupsById.values()] : []),
)

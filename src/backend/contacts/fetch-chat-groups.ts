import type {ChatGroupDto} from '@/api-clients/chat-groups'
import {load} from '@/backend/guards/load'
import {
  getChatGroup,
  getChatGroupsForIndividual,
  getChatGroupsForRepresentative,
} from '@/backend/messaging/chat-groups'
import {assertNonNull} from '@/core/assert'
import {chatGroupSuccess, chatGroupsSuccess, selectAllChatGroups} from '@/state/chat-groups'
import {groupFailure} from '@/state/group'
import {updateOrganizationUnreadMap} from '@/state/organization-unread-count'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {convertMessageGroup} from './convert-chat-group'
import {countMessages, toUnreadMap} from './unread-counts'

const isTeamChat = ({groupType}: ChatGroupDto) => groupType === 'ORG_TEAM'

/** The colleagues' conversation in a workspace, if it is loaded. */
export const findTeamChat = (organizationId: string) =>
  selectAllChatGroups(currentState()).find(
    group => isTeamChat(group) && group.organizationId === organizationId,
  )

/** Loads a representative's conversations in all workspaces. */
export const fetchChatGroups = async (dispatch: Dispatch, organizationId: string) => {
  const groups = await load(dispatch, {
    what: 'chat groups',
    organizationId,
    ask: () => getChatGroupsForRepresentative(assertNonNull(sessionHolder.getRepresentativeId())),
    store(records, isNewest) {
      const stored = new Map(
        selectAllChatGroups(currentState()).map(group => [group.groupId, group]),
      )
      return chatGroupsSuccess(
        records.map(record =>
          isNewest(`chat group ${record.groupId}`)
            ? record
            : (stored.get(record.groupId) ?? record),
        ),
      )
    },
  })
  if (!groups) return
  // The patients can be worked with all the same.
  if (!findTeamChat(organizationId)) {
    dispatch(groupFailure(new Error('No colleague chat group found for current organization!')))
  }
}

/** Updates one conversation in the store, whatever workspace it belongs to. */
export const fetchChatGroup = (dispatch: Dispatch, groupId: string) =>
  load(dispatch, {
    what: `chat group ${groupId}`,
    isPersonal: true,
    ask: () => getChatGroup(groupId),
    store: chatGroupSuccess,
  })

/** Of a patient's conversations, one with each workspace, only the unread messages are needed. */
export const fetchChatGroupsIndividual = async (dispatch: Dispatch) => {
  const individualId = sessionHolder.getIndividualId()
  if (!individualId) return
  await load(dispatch, {
    what: 'chat groups',
    ask: () => getChatGroupsForIndividual(individualId),
    store: records =>
      updateOrganizationUnreadMap(toUnreadMap(countMessages(records.map(convertMessageGroup)))),
  })
}

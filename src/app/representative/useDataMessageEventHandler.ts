import {useDispatch} from 'react-redux'

import {fetchChatGroup} from '@/backend/contacts/fetch-chat-groups'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import type {DataMessagePayload} from '@/backend/push/messages'
import {useDataMessages, useReturn} from '@/backend/workspace/live-refresh'
import {sessionHolder} from '@/state/store/session-holder'
import type {Dispatch} from '@/state/store/store-access'

const handleDataMessage = async (
  dispatch: Dispatch,
  {eventType, chatRoomId, organizationUuid}: DataMessagePayload,
) => {
  const isHere = organizationUuid === sessionHolder.getOrganizationId()
  // A list that is `true` stays as the store has it; the others are loaded anew.
  const refresh = (reused: {contacts: boolean; chatGroups: boolean; requesters: boolean}) =>
    refreshContactsAndChatGroups(dispatch, reused)

  switch (eventType) {
    case 'CHAT_MESSAGE_EVENT':
    case 'CHAT_RESOLVED_EVENT':
    case 'CHAT_UNRESOLVED_EVENT':
      if (!chatRoomId) return
      // Of other workspaces, too: the side menu shows their unread messages.
      await fetchChatGroup(dispatch, chatRoomId)
      return refresh({contacts: true, chatGroups: true, requesters: true})
    case 'INDIVIDUAL_ADDED':
    case 'INDIVIDUAL_DELETED':
      if (isHere) return refresh({contacts: false, chatGroups: false, requesters: true})
      return
    case 'DD_REQUESTER_CONTACT':
      if (isHere) return refresh({contacts: true, chatGroups: true, requesters: false})
  }
}

/** Keeps the workspace's patients, conversations and requests current, as others change them. */
export const useDataMessageEventHandler = () => {
  const dispatch = useDispatch<Dispatch>()
  useDataMessages(message => handleDataMessage(dispatch, message))
  useReturn(() =>
    refreshContactsAndChatGroups(dispatch, {contacts: false, chatGroups: false, requesters: false}),
  )
}

import {useDispatch, useSelector} from 'react-redux'

import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {ignoreError} from '@/core/async/do-nothing'
import {selectContactsState} from '@/state/contacts'
import type {Dispatch} from '@/state/store/store-access'

/** Whether the workspace's patients and conversations could not be loaded, and the way to try again. */
export const useMissingContacts = () => {
  const dispatch = useDispatch<Dispatch>()
  return {
    areMissing: useSelector(selectContactsState).status === 'error',
    load: () => refreshContactsAndChatGroups(dispatch).catch(ignoreError),
  }
}

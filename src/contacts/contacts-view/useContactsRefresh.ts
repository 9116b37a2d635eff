import {useFocusEffect} from '@react-navigation/native'
import {useCallback} from 'react'
import {useDispatch} from 'react-redux'

import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {usePollingFallback} from '@/backend/workspace/live-refresh'
import {ignoreError} from '@/core/async/do-nothing'
import {useInterval} from '@/core/async/useInterval'
import {POLLING_INTERVAL_FALLBACK_CONTACT_LIST} from '@/core/settings/constants'
import {selectContactsState} from '@/state/contacts'
import {currentState, type Dispatch} from '@/state/store/store-access'

/** Loads the lists anew whenever somebody comes back to them, and regularly where no push messages do it. */
export const useContactsRefresh = () => {
  const dispatch = useDispatch<Dispatch>()
  const isPolling = usePollingFallback('contact list')

  const refreshContacts = useCallback(async () => {
    // Right after the start, the lists are on their way already.
    const canReuse = selectContactsState(currentState()).status === 'loading'
    const reuse = {chatGroups: canReuse, contacts: canReuse, requesters: canReuse}
    await refreshContactsAndChatGroups(dispatch, reuse).catch(ignoreError)
  }, [dispatch])

  useFocusEffect(
    useCallback(() => {
      refreshContacts()
    }, [refreshContacts]),
  )

  const poll = () => {
    if (isPolling) refreshContacts()
  }
  useInterval(poll, POLLING_INTERVAL_FALLBACK_CONTACT_LIST, [isPolling], false)

  return refreshContacts
}

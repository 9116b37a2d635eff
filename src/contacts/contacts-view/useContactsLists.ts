/*
 * Gives the contacts screen its rows, its load state and the tab that is open. The contacts and
 * requesters in the store go through processContacts together with the tab and the search words;
 * one resulting list is handed on as rows, of the other only the length. The tab is local state,
 * set by the route or by the caller through `setActiveTab`.
 */
import {useEffect, useMemo, useState} from 'react'
import {useSelector} from 'react-redux'

import {selectContacts, selectContactsState} from '@/state/contacts'
import {selectIsMarkChatResolvedEnabled} from '@/state/organization'
import {selectRequesters} from '@/state/requesters'
import {type ContactsTab, processContacts} from './process-contacts'
import {useContactsRefresh} from './useContactsRefresh'

/** With more there is less need to offer adding them. */
const FEW_PATIENTS = 10

export interface Props {
  /** None without a search. */
  keywordsLowerCase: string[]
  /** Those of the route. */
  parameters?: {tab?: ContactsTab}
}

export function useContactsLists({keywordsLowerCase, parameters}: Props) {
  const refreshContacts = useContactsRefresh()
  const [activeTab, setActiveTab] = useState<ContactsTab>('inbox')

  // Also while the screen is open: whoever has added patients comes back to see them.
  useEffect(() => {
    // A missing or unknown tab leaves the open one as it is. The effect hangs on the whole
    // `parameters` object, so a new object with the same tab sets it again, even after somebody
    // has switched by hand.
    const tab = parameters?.tab
    if (tab === 'inbox' || tab === 'contacts') setActiveTab(tab)
  }, [parameters])

  const {status} = useSelector(selectContactsState)
  const contacts = useSelector(selectContacts)
  const requesters = useSelector(selectRequesters)
  const isMarkChatResolvedEnabled = useSelector(selectIsMarkChatResolvedEnabled)
  const {availableContacts, filteredContacts} = useMemo(
    () =>
      processContacts({
        contacts,
        requesters,
        activeTab,
        keywordsLowerCase,
        isMarkChatResolvedEnabled,
      }),
    [contacts, requesters, activeTab, keywordsLowerCase, isMarkChatResolvedEnabled],
  )

  // `hasFewPatients` waits for 'ok', as lists that are still empty would count as few. With 6
  // contacts and 4 requesters the sum is 10 and still few; with 11 it isn't.
  return {
    isLoading: status === 'uninitialized' || status === 'loading',
    hasFewPatients: status === 'ok' && contacts.length + requesters.length <= FEW_PATIENTS,
    hasFailed: status === 'error',
    refreshContacts,
    activeTab,
    setActiveTab,
    isSearch: keywordsLowerCase.length > 0,
    filteredContacts,
    totalCount: availableContacts.length,
  }
}

/*
 * Keeps the choice of recipients in step with the store and the search. Contacts are narrowed to
 * those signed in, then to those the search finds, and counts and bulk choices work on that listed
 * part. Each tick is written to the store at once; `onNext` finally cuts the stored choice down to
 * what is listed, and the draft screen reads it from there.
 */
import {useMemo} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {countSelectedContacts} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {openTab} from '@/navigation/open-tab'
import {
  REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE,
  REPRESENTATIVES_PATIENTS,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {
  broadcastAddRecipient,
  broadcastRemoveRecipient,
  broadcastSetRecipientsMap,
  selectBroadcast,
} from '@/state/broadcast'
import {addAllContactsToMap, contactsToMap, removeAllContactsFromMap} from '@/state/contact-map'
import {selectContacts} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import {findListedPatients} from './find-listed-patients'

export const useSelectContacts = (navigation: Navigation) => {
  const dispatch = useDispatch()
  const contacts = useSelector(selectContacts)
  const {recipientsMap} = useSelector(selectBroadcast)
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()

  // Strictly `true`, so a contact whose `signedIn` is undefined is left out. The memo keeps the
  // array the same between renders, without which the search and sort below would run every time.
  const patients = useMemo(() => contacts.filter(({signedIn}) => signedIn === true), [contacts])
  const listed = useMemo(
    () => findListedPatients(patients, keywordsLowerCase),
    [patients, keywordsLowerCase],
  )
  // Counts within the listed patients: with three chosen and a search that shows one of them, it
  // is 1.
  const selectedCount = countSelectedContacts(listed, recipientsMap)

  /** Every choice brings the whole list back. */
  const choose = (
    action: ReturnType<typeof broadcastAddRecipient | typeof broadcastSetRecipientsMap>,
  ) => {
    dispatch(action)
    setQuery('')
  }

  return {
    query,
    setQuery,
    listed,
    totalCount: patients.length,
    selectedCount,
    isSelected: ({id}: Contact) => recipientsMap.has(id),
    onSelect: (contact: Contact) => choose(broadcastAddRecipient(contact)),
    onUnselect: (contact: Contact) => choose(broadcastRemoveRecipient(contact)),
    // `listed` is still the list of the current render, although `choose` clears the search
    // afterwards. If a search finds 4 of 30 patients, only those 4 are passed on.
    onSelectAll: () =>
      choose(broadcastSetRecipientsMap(addAllContactsToMap(listed, recipientsMap))),
    onUnselectAll: () =>
      choose(broadcastSetRecipientsMap(removeAllContactsFromMap(listed, recipientsMap))),
    onCancel() {
      // `getParent()` gives undefined at the outermost navigator; then its own one is used.
      openTab(navigation.getParent() ?? navigation, REPRESENTATIVES_PATIENTS)
    },
    onNext() {
      if (selectedCount === 0) return
      // Whoever is hidden by a search doesn't count as chosen.
      const chosen = listed.filter(({id}) => recipientsMap.has(id))
      // Matters when a search was typed after the last choice, as choosing clears it. With A and B
      // chosen and only A listed, the map shrinks to A before the draft screen names the
      // recipients. Those who have meanwhile dropped out of the contacts go as well.
      dispatch(broadcastSetRecipientsMap(contactsToMap(chosen)))
      navigation.navigate(REPRESENTATIVES_BROADCAST_DRAFT_MESSAGE)
    },
  }
}

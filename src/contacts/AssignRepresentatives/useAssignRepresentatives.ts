import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {assignReps} from '@/backend/contacts/individuals'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {
  countSelectedContacts,
  filterContactsByScoreUtil,
  sortContactsByFirstName,
} from '@/components/contact-item/contact-search'
import {useContactsFilter} from '@/components/contact-item/useContactsFilter'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ASSIGN_REPS_ERROR} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {
  addAllContactsToMap,
  addContactToMap,
  removeAllContactsFromMap,
  removeContactFromMap,
} from '@/state/contact-map'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {AssignedRepresentative, ContactMap} from '@/state/records/contact'
import {currentState, type Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {useRepresentatives} from '../useRepresentatives'

type Selection = ContactMap<AssignedRepresentative>

export const useAssignRepresentatives = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid)
  const {representatives, hasFailed, load} = useRepresentatives()
  const contact = useSelector(selectCurrentContact)
  // The choice is for whom the screen was opened, whoever is the current contact by the time it is saved.
  const [individualId] = useState(contact?.id)
  const [selected, setSelected] = useState<Selection>(() => contact?.assignedRepsMap ?? new Map())
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  const [isBusy, run] = useBusy()

  const filteredRepresentatives = keywordsLowerCase.length
    ? filterContactsByScoreUtil(representatives, keywordsLowerCase)
    : sortContactsByFirstName(representatives)

  /** After a choice the whole list shows again. */
  const change = (next: Selection) => {
    setSelected(next)
    setQuery('')
  }

  /** Not beside another patient, whose details may be open by then. */
  const tellFailure = (error: unknown) => {
    const isStillOpen = selectCurrentContact(currentState())?.id === individualId
    if (isViolatedInvariantError(error) || !isStillOpen) return
    dispatch(showSystemMessage(SYSTEM_MESSAGE_ASSIGN_REPS_ERROR))
  }

  const save = async () => {
    if (!organizationId || !individualId) return
    const assignedReps = [...selected.keys()]
    try {
      await withOrganizationInvariant(assignReps({organizationId, individualId, assignedReps}))
    } catch (error) {
      return tellFailure(error)
    }
    if (navigation.isFocused()) safelyGoBack(navigation)
    refreshContactsAndChatGroups(dispatch, {
      contacts: false,
      chatGroups: false,
      requesters: true,
    }).catch(tellFailure)
  }

  return {
    query,
    setQuery,
    hasFailed,
    load,
    totalCount: representatives.length,
    filteredRepresentatives,
    selectedRepresentativesMap: selected,
    selectedCount: countSelectedContacts(filteredRepresentatives, selected),
    isSaving: isBusy,
    selectRepresentative: (person: AssignedRepresentative) =>
      change(addContactToMap(person, selected)),
    unselectRepresentative: (person: AssignedRepresentative) =>
      change(removeContactFromMap(person, selected)),
    selectAll: () => change(addAllContactsToMap(filteredRepresentatives, selected)),
    unselectAll: () => change(removeAllContactsFromMap(filteredRepresentatives, selected)),
    goBack: () => safelyGoBack(navigation),
    goToNext: () => run(save),
  }
}

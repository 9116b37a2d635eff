/*
 * Holds the choice of who looks after one patient and saves it. The selection starts from the
 * present assignments, changes one by one or for the whole filtered list, and stays local until
 * goToNext saves it. A failure to save goes through attempt; a failed refresh afterwards is stored
 * as a message about the patient, because the assignment itself went through.
 */
import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'
import {refreshContactsAndChatGroups} from '@/backend/contacts/refresh-contacts-and-chat-groups'
import {saveAssignedReps} from '@/backend/contacts/save-assigned-reps'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {countSelectedContacts, searchContacts} from '@/components/contacts/contact-search'
import {useContactsFilter} from '@/components/contacts/useContactsFilter'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_ASSIGN_REPS_ERROR} from '@/core/settings/system-message-keys'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {
  addAllContactsToMap,
  addContactToMap,
  removeAllContactsFromMap,
  removeContactFromMap,
} from '@/state/contact-map'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import type {AssignedRepresentative, ContactMap} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {useRepresentatives} from '../useRepresentatives'

type Selection = ContactMap<AssignedRepresentative>

export const useAssignRepresentatives = (navigation: Navigation) => {
  const dispatch = useDispatch<Dispatch>()
  const organizationId = useSelector(selectOrganizationUuid)
  const {representatives, ...loading} = useRepresentatives()
  const contact = useSelector(selectCurrentContact)
  // The choice is for whom the screen was opened, whoever is the current contact by the time it is saved.
  const [patient] = useState(contact)
  const individualId = patient?.id
  // Read on the first render only, so a contact that is refreshed meanwhile doesn't overwrite the
  // choice. Without a patient or a map it starts empty.
  const [selected, setSelected] = useState<Selection>(() => patient?.assignedRepsMap ?? new Map())
  const {query, setQuery, keywordsLowerCase} = useContactsFilter()
  const [isBusy, run] = useBusy()
  const attempt = useAttempt({individualId})
  const isHere = useIsHere()

  const filteredRepresentatives = searchContacts(representatives, keywordsLowerCase)

  /** After a choice the whole list shows again. */
  const change = (next: Selection) => {
    setSelected(next)
    setQuery('')
  }

  const save = () =>
    attempt(SYSTEM_MESSAGE_ASSIGN_REPS_ERROR, async () => {
      // Without an organization or a patient nothing is sent, and the screen stays open.
      if (!organizationId || !patient) return
      // Taken from the whole selection, not from the filtered list, so someone chosen earlier is
      // sent even while a search hides them.
      const chosen = [...selected.keys()]
      await saveAssignedReps({organizationId, patient, chosen})
      // The user may have left while the save ran. Going back then would close some other screen.
      if (isHere()) safelyGoBack(navigation)
      const reuse = {contacts: false, chatGroups: false, requesters: true}
      // This screen is gone by then. The patient's details tell it.
      const failure = aboutPatient(SYSTEM_MESSAGE_ASSIGN_REPS_ERROR, individualId)
      // Not awaited, so the busy state ends without it. It needs its own catch, since attempt no
      // longer hears of a failure once this function has returned. Violated invariants are not
      // told to the user here.
      refreshContactsAndChatGroups(dispatch, reuse).catch(error => {
        if (!isViolatedInvariantError(error)) dispatch(showSystemMessage(failure))
      })
    })

  return {
    individualId,
    query,
    setQuery,
    ...loading,
    totalCount: representatives.length,
    filteredRepresentatives,
    selectedRepresentativesMap: selected,
    selectedCount: countSelectedContacts(filteredRepresentatives, selected),
    isSaving: isBusy,
    selectRepresentative: (person: AssignedRepresentative) =>
      change(addContactToMap(person, selected)),
    unselectRepresentative: (person: AssignedRepresentative) =>
      change(removeContactFromMap(person, selected)),
    // Hands over only what the search leaves: with 20 people and 3 matches, those 3 join the
    // selection. The search is then cleared, and all 20 show again.
    selectAll: () => change(addAllContactsToMap(filteredRepresentatives, selected)),
    unselectAll: () => change(removeAllContactsFromMap(filteredRepresentatives, selected)),
    goBack: () => safelyGoBack(navigation),
    goToNext: () => run(save),
  }
}

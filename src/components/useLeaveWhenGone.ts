import {useIsFocused} from '@react-navigation/native'
import {useEffect, useRef} from 'react'
import {useSelector, useStore} from 'react-redux'

import {SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS} from '@/core/settings/system-message-keys'
import {namesOf} from '@/core/text/names-of'
import {useTranslate} from '@/core/translate'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {selectContactsState, selectCurrentContact} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/**
 * Leads from a patient's screen to the list of all. A colleague may delete the patient meanwhile, or the person at the
 * screen has, and the answer was lost. A deletion that is under way leads on itself.
 */
export const useLeaveWhenGone = (navigation: Navigation, isBusy = false) => {
  const {dispatch, getState} = useStore() as AppStore
  const translate = useTranslate()
  const contact = useSelector(selectCurrentContact)
  const lastContact = useRef(contact)
  // Not under another screen, which may hold half-made work: it leads back here.
  const isFocused = useIsFocused()

  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each change
  useEffect(() => {
    if (contact) lastContact.current = contact
    if (contact || isBusy || !isFocused) return
    openContactList(navigation)
    // A logout takes the patients away, too.
    if (!lastContact.current || selectContactsState(getState()).status !== 'ok') return
    const names = namesOf(lastContact.current, selectOrganization(getState()), translate)
    dispatch(showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS, names))
  }, [contact, isBusy, isFocused])
}

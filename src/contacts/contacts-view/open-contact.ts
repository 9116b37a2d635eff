/*
 * Holds what a press on a contact does, one function for each outcome, all with the same signature
 * so that ContactRow can call whichever its table names. Two lead to another screen and one opens
 * a modal over the list. For a patient, the newest copy in the store replaces the drawn one.
 */
import {fetchRequest} from '@/backend/contacts/fetch-request'
import {showActionModal} from '@/components/action-modal/show-action-modal'
import {getContactName} from '@/core/text/person-names'
import {getTranslate} from '@/core/translate'
import {
  REPRESENTATIVES_PATIENT_CHAT,
  REPRESENTATIVES_PATIENT_REQUESTER,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {changeCurrentContact, selectContacts} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'

type Open = (drawn: Contact, navigation: Navigation, store: AppStore) => void

/** A row isn't drawn again for every change, so it may have an old copy of the patient. */
const findNewest = (drawn: Contact, store: AppStore) =>
  selectContacts(store.getState()).find(({id}) => id === drawn.id) ?? drawn

export const openChat: Open = (drawn, navigation, store) => {
  // The contact is set before navigating, so the chat finds the right patient from its first
  // drawing.
  store.dispatch(changeCurrentContact(findNewest(drawn, store)))
  navigation.navigate(REPRESENTATIVES_PATIENT_CHAT)
}

/** For a patient who has not been invited yet. */
export const openWaysToConnect: Open = (drawn, _, store) => {
  const individual = findNewest(drawn, store)
  const translate = getTranslate()
  const {fullName: fullname} = getContactName({...individual, translate})
  const title = translate('MODAL_HOW_TO_CONNECT_TITLE', {fullname})
  store.dispatch(showActionModal('HowToConnect', {title, individual, noContentPadding: true}))
}

export const openRequest: Open = ({id}, navigation, store) => {
  // Only the id is needed, and the screen opens without waiting for the fetch to finish.
  fetchRequest(store.dispatch, id)
  navigation.navigate(REPRESENTATIVES_PATIENT_REQUESTER)
}

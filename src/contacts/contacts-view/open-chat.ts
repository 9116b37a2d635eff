import {REPRESENTATIVES_PATIENT_CHAT} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {changeCurrentContact, selectContacts} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'

export const openChat = (drawn: Contact, navigation: Navigation, store: AppStore) => {
  // A row isn't drawn again for every change, so it may have an old copy of the patient.
  const newest = selectContacts(store.getState()).find(({id}) => id === drawn.id)
  store.dispatch(changeCurrentContact(newest ?? drawn))
  navigation.navigate(REPRESENTATIVES_PATIENT_CHAT)
}

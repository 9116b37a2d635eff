/*
 * Asks for permission, reads names and phone numbers from the device and has them converted with
 * the default country code. A refusal is shown to the user and thrown as well, so a caller never
 * takes it for an empty address book.
 */
import {Fields, getContactsAsync, requestPermissionsAsync} from 'expo-contacts/legacy'

import {SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED} from '@/core/settings/system-message-keys'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {convertContactsFromPhone} from './convert-phone-contact'

export const requestPermissionToAccessContacts = async () =>
  (await requestPermissionsAsync()).granted

/** Everybody in the phone's address book who has a phone number. */
export const getContactsFromPhone = async (
  dispatch: Dispatch,
  defaultCountryCode: string,
): Promise<Contact[]> => {
  if (!(await requestPermissionToAccessContacts())) {
    // Comes before the throw, so the user is told whatever the caller does with the error.
    dispatch(showSystemMessage(SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED))
    throw new Error(SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED)
  }
  const {data} = await getContactsAsync({
    fields: [Fields.FirstName, Fields.LastName, Fields.PhoneNumbers],
  })
  return convertContactsFromPhone(data, defaultCountryCode)
}

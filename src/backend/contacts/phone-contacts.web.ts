/*
 * Offers the same functions as on a phone, for callers that needn't know where they run:
 * permission is denied at once, and asking for contacts shows a message and rejects.
 */
import {SYSTEM_MESSAGE_CONTACT_ACCESS_WEB_ERROR} from '@/core/settings/system-message-keys'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

export const requestPermissionToAccessContacts = async () => false

/** A browser has no address book. */
export const getContactsFromPhone = async (
  dispatch: Dispatch,
  _defaultCountryCode: string,
): Promise<Contact[]> => {
  dispatch(showSystemMessage(SYSTEM_MESSAGE_CONTACT_ACCESS_WEB_ERROR))
  throw new Error(SYSTEM_MESSAGE_CONTACT_ACCESS_WEB_ERROR)
}

/*
 * Lists the outcomes that may be announced above the contacts and hands them to Banners, which
 * does the showing. Each entry ties a message key from the settings to the text for it, so
 * announcing a further outcome here takes an entry in this list and no other change to the
 * component.
 */
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import * as keys from '@/core/settings/system-message-keys'

/**
 * Stands outside the component, so every drawing passes the same array. The entries without a look
 * are the successes: a deactivation, a broadcast and a confirmed requester. Plain errors go
 * through errorBanner, while the failed broadcast is spelled out because it also sets stays and
 * dismissable.
 */
const banners: Banner[] = [
  {
    messageKey: keys.SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS,
    text: 'SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS',
  },
  errorBanner(
    keys.SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
    'SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR',
  ),
  {
    messageKey: keys.SYSTEM_MESSAGE_BROADCAST_SUCCESS,
    text: 'SYSTEM_MESSAGE_BROADCAST_SUCCESS',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_BROADCAST_ERROR,
    text: 'SYSTEM_MESSAGE_BROADCAST_ERROR',
    look: 'error',
    // As in front, where the message is written: the first to go would take both away.
    stays: true,
    dismissable: true,
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
    text: 'SYSTEM_MESSAGE_REQUESTER_CONFIRMED',
  },
  errorBanner(keys.SYSTEM_MESSAGE_REQUESTER_REJECTED, 'SYSTEM_MESSAGE_REQUESTER_REJECTED'),
  errorBanner(
    keys.SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
    'SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR',
  ),
  errorBanner(keys.SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR, 'SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR'),
  errorBanner(keys.SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR, 'SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR'),
  {
    messageKey: keys.SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED,
    text: 'SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED',
    look: 'warning',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_CONTACT_ACCESS_WEB_ERROR,
    text: 'SYSTEM_MESSAGE_CONTACT_ACCESS_WEB_ERROR',
    look: 'warning',
  },
  {
    messageKey: keys.SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
    text: 'SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS',
    look: 'warning',
  },
]

/** How actions ended that began on other screens and lead back to this one. */
export const ContactsBanners = () => <Banners items={banners} />

import {useState} from 'react'
import {useSelector} from 'react-redux'

import {SystemMessage} from '@/components/overlays/SystemMessage'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
  SYSTEM_MESSAGE_BROADCAST_ERROR,
  SYSTEM_MESSAGE_BROADCAST_SUCCESS,
  SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED,
  SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR,
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS,
  SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
  SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
  SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
  SYSTEM_MESSAGE_REQUESTER_REJECTED,
} from '@/core/settings/system-message-keys'
import {formatOrganizationName, formatToFullName} from '@/core/text/formatting'
import {useTranslate} from '@/core/translate'
import {selectRecipientsSize} from '@/state/broadcast'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {selectRequest} from '@/state/request'

/** A deleted patient isn't the current contact any more by the time the banner names them. */
const useLastContact = () => {
  const current = useSelector(selectCurrentContact)
  const [last, setLast] = useState(current)
  if (current && current !== last) setLast(current)
  return last
}

/** How actions ended that began on other screens and lead back to this one. */
export function ContactsBanners() {
  const translate = useTranslate()
  const organization = useSelector(selectOrganization)
  const request = useSelector(selectRequest)
  const count = useSelector(selectRecipientsSize) || ''
  const deactivatedContact = useLastContact()

  const nameOf = (person: {firstName?: string; lastName?: string} | null) =>
    formatToFullName(person?.firstName, person?.lastName, translate('GENERIC_CONTACT'))
  const workspaceName = formatOrganizationName(organization.name, translate)
  const requester = {username: nameOf(request), workspaceName}
  const deleted = {fullName: nameOf(deactivatedContact), workspaceName}

  const banners = [
    {
      messageKey: SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS,
      message: translate('SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS', deleted),
    },
    {
      messageKey: SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
      message: translate('SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR'),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_BROADCAST_SUCCESS,
      message: translate('SYSTEM_MESSAGE_BROADCAST_SUCCESS', {count}),
    },
    {
      messageKey: SYSTEM_MESSAGE_BROADCAST_ERROR,
      message: translate('SYSTEM_MESSAGE_BROADCAST_ERROR'),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_REQUESTER_CONFIRMED,
      message: translate('SYSTEM_MESSAGE_REQUESTER_CONFIRMED', requester),
    },
    {
      messageKey: SYSTEM_MESSAGE_REQUESTER_REJECTED,
      message: translate('SYSTEM_MESSAGE_REQUESTER_REJECTED', requester),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR,
      message: translate('SYSTEM_MESSAGE_REQUESTER_CONFLICT_ERROR'),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR,
      message: translate('SYSTEM_MESSAGE_REQUESTER_HANDLE_ERROR'),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR,
      message: translate('SYSTEM_MESSAGE_CONTACT_IMPORT_ERROR'),
      error: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED,
      message: translate('SYSTEM_MESSAGE_CONTACT_ACCESS_DENIED'),
      warning: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
      message: translate('SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS'),
      warning: true,
    },
    {
      messageKey: SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
      message: translate('GENERIC_ERROR_TRY_AGAIN'),
      error: true,
    },
  ]
  return banners.map(banner => (
    <SystemMessage key={banner.messageKey} customHeaderTop={0} {...banner} />
  ))
}

import {getContactsFromPhone} from '@/backend/contacts/phone-contacts'
import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {ImportContacts} from './ImportContacts'

export const ModalImportContacts = ({
  params,
  onResponse,
}: ActionModalProps<ActionModals['ImportContacts']>) => (
  <ImportContacts {...params} onResponse={onResponse} readContacts={getContactsFromPhone} />
)

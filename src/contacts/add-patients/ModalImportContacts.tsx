import {getContactsFromPhone} from '@/backend/contacts/phone-contacts'
import type {ActionModalProps} from '@/components/action-modal/action-modal-props'
import {ImportContacts} from './ImportContacts'
import type {ImportContactsProps} from './useImportContacts'

export const ModalImportContacts = ({params, onResponse}: ActionModalProps) => (
  <ImportContacts
    {...(params as unknown as ImportContactsProps)}
    onResponse={onResponse}
    readContacts={getContactsFromPhone}
  />
)

/*
 * Offers the export of the conversation and the deactivation of the patient. A press only asks;
 * the confirmation hands the work to run, for the busy state, and inside it attempt ties a failure
 * to the message key of that action. The ids and names that the questions and calls are built from
 * are returned too, for the other sections to use.
 */
import {useSelector, useStore} from 'react-redux'

import {exportConversationToPDF} from '@/backend/export/export-conversation'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import type {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
  SYSTEM_MESSAGE_PATIENT_INFO_ERROR,
} from '@/core/settings/system-message-keys'
import {namesOf} from '@/core/text/names-of'
import {useTranslate} from '@/core/translate'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {useIsHere} from '@/navigation/useIsHere'
import {selectCurrentContact} from '@/state/contacts'
import {selectOrganizationUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'
import {deactivatePatient} from '../deactivate-patient'

export interface Props {
  contact: Contact
  navigation: Navigation
  /** Covers the screen meanwhile. */
  run: ReturnType<typeof useBusy>[1]
}

/** What is done with the whole patient, each after a question. */
export const usePatientActions = ({contact, navigation, run}: Props) => {
  const store = useStore() as AppStore
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt({individualId: contact.id})
  const isHere = useIsHere()
  const organizationId = useSelector(selectOrganizationUuid) ?? ''
  const organization = useSelector(selectOrganization)
  // One set of names for both questions and for the caller, so that they speak of the patient and
  // the workspace alike.
  const names = namesOf(contact, organization, translate)

  // The last argument is a function that reads the store at the moment it is called. The export
  // can thus learn who is current while it runs, which the contact captured here can't tell.
  const exportConversation = () =>
    attempt(SYSTEM_MESSAGE_PATIENT_INFO_ERROR, () =>
      exportConversationToPDF(
        organizationId,
        {contact, organization},
        () => selectCurrentContact(store.getState())?.id,
      ),
    )

  const deactivate = () =>
    attempt(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR, async () => {
      await deactivatePatient(store, contact, translate)
      // Reached only when the deactivation succeeded. The contact list opens only if the user is
      // still on this screen, so someone who moved on isn't pulled away.
      if (isHere()) openContactList(navigation)
    })

  return {
    patient: {organizationId, individualId: contact.id},
    ...names,
    onExportConversation: () =>
      askConsent({
        title: translate('EXPORT_PDF_CONVERSATION_TITLE'),
        message: translate('EXPORT_PDF_CONVERSATION_MESSAGE_ALERT', names),
        confirmText: translate('GENERIC_EXPORT'),
        // Passes the function and not a started promise, so that run decides when the work begins.
        onConfirm: () => run(exportConversation),
      }),
    onDeactivateUser: () =>
      askConsent({
        title: translate('DEACTIVATE_USER_TITLE'),
        message: translate('DEACTIVATE_USER_CONSENT_MESSAGE', names),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        onConfirm: () => run(deactivate),
      }),
  }
}

/*
 * Sends a chat invitation for the person held in the store and hands back what is to happen next,
 * rather than doing it here. The result carries callbacks: `leadOn` opens the patients' list and
 * may select the added patient, `clear` drops the new contact. A conflict counts as an outcome
 * with its own message in `news`, while other errors are thrown on to the caller.
 */
import {isConflict} from '@/api-clients/refusal'
import {convertIndividual} from '@/backend/contacts/convert-contact'
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS} from '@/core/settings/system-message-keys'
import {openContactList} from '@/navigation/open-tab'
import type {Navigation} from '@/navigation/types'
import {
  changeCurrentContact,
  changeNewContact,
  selectCurrentContact,
  selectNewContact,
} from '@/state/contacts'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import type {Sent} from './invitation'

/** Adds the new patient, if there is one, or invites the current one. Gives whoever was added. */
const invite = async ({getState}: AppStore, organizationId: string) => {
  const newContact = selectNewContact(getState())
  if (newContact) {
    return createOrganizationIndividual(organizationId, {...newContact, sendWelcomeSms: true})
  }
  // A new contact takes precedence. Without one there has to be a current contact, or the
  // assertion throws before anything is sent.
  const {id: individualId} = assertNonNull(selectCurrentContact(getState()))
  await sendInvitationToIndividual({organizationId, individualId})
}

export const sendToChat = async (store: AppStore): Promise<Sent> => {
  const {dispatch} = store
  const organizationId = assertNonNull(sessionHolder.getOrganizationId())
  const clear = () => dispatch(changeNewContact(null))
  const openPatients = (navigation: Navigation) => openContactList(navigation, 'inbox')
  try {
    // `invite` reads the store before its first wait, so who is invited is settled at this call.
    // `added` is undefined when an existing contact was invited, and `leadOn` then keeps the
    // current contact.
    const added = await withOrganizationInvariant(invite(store, organizationId))
    const leadOn = (navigation: Navigation) => {
      openPatients(navigation)
      if (added) dispatch(changeCurrentContact(convertIndividual(added)))
    }
    return {leadOn, clear}
  } catch (error) {
    if (!isConflict(error)) throw error
    const news = showSystemMessage(SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS)
    return {leadOn: openPatients, clear, news}
  } finally {
    // It counts the invitations.
    fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
  }
}

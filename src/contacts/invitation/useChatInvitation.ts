/*
 * Runs a chat invitation as a form: `useForm` gets one callback that sends and one that finishes,
 * and the screen gets the form together with the invitee. The invitee is taken from the store
 * once, so later changes there don't alter who is invited. Sending yields a `Sent`, by which
 * `onDone` tells a created patient, an invited one and a conflict apart. `onDone` then opens the
 * patients' list, updates the contacts in the store and shows a message.
 */
import {useState} from 'react'
import {useStore} from 'react-redux'

import type {IndividualRecord} from '@/api-clients/organizations/OrganizationIndividualsApi'
import {isConflict} from '@/api-clients/refusal'
import {convertIndividual} from '@/backend/contacts/convert-contact'
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import type {Wish} from '@/backend/guards/create-once'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {showActionModal} from '@/components/action-modal/show-action-modal'
import {useForm} from '@/components/useForm'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {useTranslate} from '@/core/translate'
import {openContactList} from '@/navigation/open-tab'
import {REPRESENTATIVES_INVITE_CONTACT_PREVIEW} from '@/navigation/route-names'
import type {Navigation, ScreenName} from '@/navigation/types'
import {
  changeCurrentContact,
  changeNewContact,
  selectCurrentContact,
  selectNewContact,
} from '@/state/contacts'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import type {Invitation} from './useInviteMessage'

const empty: Invitation = {}
const steps: ScreenName[] = [REPRESENTATIVES_INVITE_CONTACT_PREVIEW]

/**
 * Has three shapes: `added` for a patient just created, `isPatientAlready` for a conflict, and an
 * empty object when an existing contact was invited.
 */
interface Sent {
  added?: IndividualRecord
  isPatientAlready?: boolean
}

/** Invites whoever was chosen when the screen opened: somebody new, or a patient who has not been invited yet. */
export const useChatInvitation = (navigation: Navigation) => {
  const {dispatch, getState} = useStore() as AppStore
  const translate = useTranslate()
  // State without a setter keeps its first value for as long as the screen is mounted. `onDone`
  // clears the new contact in the store, and without this copy a later render would take the
  // current contact for the invitee.
  const [newContact] = useState(() => selectNewContact(getState()))
  const [patient] = useState(() => selectCurrentContact(getState()))

  const invite = async (organizationId: string, wish: Wish): Promise<Sent> => {
    if (newContact) {
      const individual = {...newContact, sendWelcomeSms: true}
      return {added: await createOrganizationIndividual(organizationId, individual, wish)}
    }
    // Reached only without a new contact. If there is no patient either, this throws and the
    // form's `send` fails with it.
    const {id: individualId} = assertNonNull(patient)
    await sendInvitationToIndividual({organizationId, individualId}, wish)
    return {}
  }

  const invitee = newContact ? {phoneNumber: newContact.phoneNumber} : patient
  const phoneNumber = invitee?.phoneNumber ?? ''

  // A new contact is created only by the sending, so `about` names it by its phone number. A
  // patient has an id already.
  const form = useForm<Invitation, Sent>({
    what: 'invitation',
    about: newContact ? phoneNumber : patient?.id,
    initial: empty,
    steps,
    async send(_, wish) {
      const organizationId = assertNonNull(sessionHolder.getOrganizationId())
      try {
        return await invite(organizationId, wish)
      } catch (error) {
        // Turned into a normal result, so that `onDone` can tell of it with a message of its own.
        // Other errors go on to the form.
        if (isConflict(error)) return {isPatientAlready: true}
        throw error
      } finally {
        // It counts the invitations.
        fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
      }
    },
    onDone({added, isPatientAlready}) {
      openContactList(navigation, 'inbox')
      dispatch(changeNewContact(null))
      // After a conflict or the invitation of an existing patient, `added` is undefined and the
      // current contact stays as it was.
      if (added) dispatch(changeCurrentContact(convertIndividual(added)))
      const fullName = formatPhoneNumber(phoneNumber)
      const title = translate('MODAL_INVITE_CONFIRMATION_TITLE_CHAT', {fullName})
      dispatch(
        isPatientAlready
          ? showSystemMessage(SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS)
          : showActionModal('InviteConfirmation', {title, variant: 'chat'}),
      )
    },
    failureKey: SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
    title: 'SCREEN_CUSTOM_INVITE_MESSAGE_HEADER_CHAT',
  })

  return {invitee, form}
}

/*
 * Opens a dialog and, once it is confirmed, has the invitation sent and reports the outcome in
 * system messages tied to this patient. Success replaces the notice that the patient has never
 * logged in with one about the new invitation; failure puts up an error and leaves the older
 * notice alone. The function itself returns before anything is sent, as the sending hangs on a
 * button of the dialog.
 */
import {trackRepresentativeResendInvite} from '@/backend/analytics/trackers'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import {onlyHere} from '@/backend/guards/only-here'
import {alertService} from '@/components/overlays/alert-service'
import {
  SYSTEM_MESSAGE_INVITATION_RESENT_ERROR,
  SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS,
  SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN,
} from '@/core/settings/system-message-keys'
import {formatNameOrNumber} from '@/core/text/person-names'
import type {Translate} from '@/core/translate'
import type {Contact} from '@/state/records/contact'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, hideSystemMessage, showSystemMessage} from '@/state/system-message'

/** Asks first: the patient gets an SMS. */
export const resendInvitation = (
  dispatch: Dispatch,
  translate: Translate,
  organizationId: string,
  contact: Contact,
) => {
  const {id} = contact
  const send = async () => {
    // Made before the await and used for each dispatch after it, because the answer may come much
    // later than the press.
    const dispatchHere = onlyHere(dispatch)
    // Takes down the error of an earlier attempt first, so that one seen afterwards belongs to
    // this attempt.
    dispatch(hideSystemMessage(aboutPatient(SYSTEM_MESSAGE_INVITATION_RESENT_ERROR, id)))
    try {
      await sendInvitationToIndividual({organizationId, individualId: id}, {})
      // Stands after the await, so an invitation that failed isn't counted.
      trackRepresentativeResendInvite()
      dispatchHere(hideSystemMessage(aboutPatient(SYSTEM_MESSAGE_PATIENT_NEVER_LOGGED_IN, id)))
      dispatchHere(showSystemMessage(aboutPatient(SYSTEM_MESSAGE_INVITATION_RESENT_SUCCESS, id)))
    } catch {
      // The dialog is closed by now, so the failure is told by a notice in the conversation.
      dispatchHere(showSystemMessage(aboutPatient(SYSTEM_MESSAGE_INVITATION_RESENT_ERROR, id)))
    }
  }
  // Just the send button carries an action; cancelling leaves the store and the patient as they
  // were.
  alertService(
    {
      title: translate('RESEND_INVITATION_TITLE', {
        name: `${formatNameOrNumber(contact, translate)} `,
      }),
      message: translate('RESEND_INVITATION_MESSAGE'),
      buttons: [
        {text: translate('GENERIC_CANCEL'), style: 'cancel'},
        {text: translate('GENERIC_SEND'), onPress: send},
      ],
      options: {cancelable: false},
    },
    dispatch,
  )
}

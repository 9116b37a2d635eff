/*
 * Drives the preview of an invitation's page and sends the invitation, either to a chat or along
 * with a new meeting. `useInvitation` supplies the invitation that the screen was opened with and
 * checks it against the page's address. While a request runs, the user may go elsewhere or choose
 * somebody else, so both ways look at the store and the route again before they navigate or clear
 * anything. After a success the order is fixed: lead on, clear the store, then forget the
 * invitation and confirm.
 */
import {CommonActions} from '@react-navigation/native'
import {useStore} from 'react-redux'
import {isConflict} from '@/api-clients/refusal'
import {convertIndividual} from '@/backend/contacts/convert-contact'
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {sendInvitationToIndividual} from '@/backend/contacts/patient-invitations'
import {isViolatedInvariantError, withOrganizationInvariant} from '@/backend/guards/invariants'
import {submitMeetingCreation} from '@/backend/meetings/submit-meeting-creation'
import {fetchAndUpdateOrganization} from '@/backend/workspace/organizations'
import {useAttempt} from '@/components/overlays/useAttempt'
import {assertNonNull} from '@/core/assert'
import {ignoreError} from '@/core/async/do-nothing'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS,
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
  SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
} from '@/core/settings/system-message-keys'
import {navigationContainerRef} from '@/navigation/navigation'
import {openContactList} from '@/navigation/open-tab'
import {
  REPRESENTATIVE_MEETINGS_DETAILS,
  REPRESENTATIVE_MEETINGS_NEW,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {showActionModal} from '@/state/action-modal'
import {
  changeCurrentContact,
  changeNewContact,
  selectCurrentContact,
  selectNewContact,
} from '@/state/contacts'
import {
  resetMeetingCreation as resetDraft,
  resetManuallyAddedGuests,
  setParticipantsFromContacts,
} from '@/state/meetings'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore, Dispatch} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'
import {forgetInvitation, isPageOf, isSameInvitation, selectInvitation} from './invitation'
import {type InvitationScreenProps, useInvitation} from './useInvitation'

/** The steps of an invitation. Whoever has gone elsewhere while it was sent stays there. */
const steps = [
  REPRESENTATIVE_MEETINGS_NEW,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
]

/**
 * The draft, the participants from the contacts and the guests added by hand are reset by separate
 * actions. All three belong together, so that the next meeting doesn't start with guests of this
 * one.
 */
const resetMeetingCreation = (dispatch: Dispatch) => {
  dispatch(resetDraft())
  dispatch(setParticipantsFromContacts([]))
  dispatch(resetManuallyAddedGuests())
}

/**
 * Leaves the details as the only route, so going back can't lead to the steps of an invitation
 * that has been sent.
 */
const resetNavigationToMeetingScreen = (navigation: Navigation, meetingId: string) =>
  navigation.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [{name: REPRESENTATIVE_MEETINGS_DETAILS, params: {meetingId}}],
    }),
  )

/** Creates the patient that is being added, or invites the current one. Gives the created one. */
const inviteToChat = async ({getState}: AppStore, organizationId: string) => {
  // A new contact wins over the current one, which is looked at only when there is none and then
  // has to exist.
  const newContact = selectNewContact(getState())
  if (newContact) {
    return createOrganizationIndividual(organizationId, {...newContact, sendWelcomeSms: true})
  }
  const {id: individualId} = assertNonNull(selectCurrentContact(getState()))
  await sendInvitationToIndividual({organizationId, individualId})
}

export const usePreviewWebView = (props: InvitationScreenProps) => {
  const {navigation, route} = props
  const store = useStore() as AppStore
  const {dispatch} = store
  const url = route.params?.url ?? ''
  const {variant, invitation} = useInvitation(props, 'PreviewWebview', to => isPageOf(url, to))
  const phoneNumber = invitation?.phoneNumber ?? ''
  const [isLoading, run] = useBusy()
  const attempt = useAttempt()

  // Reads the store at the time of the call and not of the render, because it is asked when a
  // request has ended and the selection may have changed.
  const isStillMeant = () =>
    isSameInvitation(selectInvitation(store.getState(), variant), invitation)
  const isStillThere = () =>
    isStillMeant() && steps.includes(navigationContainerRef.getCurrentRoute()?.name ?? '')

  // Runs after a success even if the user is elsewhere by now: the invitation has gone out, so it
  // is forgotten and confirmed all the same.
  const confirm = () => {
    if (invitation) forgetInvitation(invitation)
    dispatch(showActionModal('InviteConfirmation', {variant, phoneNumber}))
  }

  // The screens leave when their invitation is gone, so each way leads on first and clears the store then.

  const sendToChat = async () => {
    const organizationId = assertNonNull(sessionHolder.getOrganizationId())
    // Kept from before the wait. Afterwards the store is cleared only if it still holds this very
    // object, so a new contact entered meanwhile isn't lost.
    const newContact = selectNewContact(store.getState())
    const leave = () => {
      // Settled before navigating, since opening the list changes the route that the answer
      // depends on.
      const isThere = isStillThere()
      if (isThere) openContactList(navigation, 'inbox')
      return isThere
    }
    try {
      const created = await withOrganizationInvariant(inviteToChat(store, organizationId))
      // Elsewhere, the conversation with somebody else may be open by now, and must stay theirs.
      if (leave() && created) dispatch(changeCurrentContact(convertIndividual(created)))
      if (selectNewContact(store.getState()) === newContact) dispatch(changeNewContact(null))
      confirm()
    } catch (error) {
      // Ends without navigation, message or confirmation, and the return also skips the refresh of
      // the organization below.
      if (isViolatedInvariantError(error)) return
      leave()
      dispatch(
        showSystemMessage(
          isConflict(error)
            ? SYSTEM_MESSAGE_ADD_PATIENT_ALREADY_EXISTS
            : SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
        ),
      )
    }
    fetchAndUpdateOrganization(dispatch, organizationId).catch(ignoreError)
  }

  const sendToAppointment = () =>
    attempt(SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR, async () => {
      // If this throws, nothing below runs, so the draft and the invitation are kept.
      const {id} = await submitMeetingCreation(url)
      const meetingId = assertNonNull(id)
      // Asked before the navigation is reset and used after it, so that leaving the screens can't
      // influence whether the draft is cleared.
      const isMeant = isStillMeant()
      if (isStillThere()) resetNavigationToMeetingScreen(navigation, meetingId)
      if (isMeant) resetMeetingCreation(dispatch)
      confirm()
    })

  return {
    variant,
    previewUrl: `${url}?preview=true`,
    phoneNumber,
    loading: isLoading,
    handleNext: () => run(variant === 'chat' ? sendToChat : sendToAppointment),
  }
}

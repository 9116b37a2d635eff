/*
 * Maps the name of each action modal to its title, its lazily loaded content and whether it is
 * wide. Every entry goes through one helper, which wraps the loader in lazyScreen, so that listing
 * a modal here doesn't pull its code into the bundle of the first screen. Small modals come from
 * one shared module, the larger ones from modules of their own.
 */
import type {ComponentType} from 'react'

import type {
  ActionModalName,
  ActionModalProps,
  ActionModals,
} from '@/components/action-modal/action-modal-props'
import {lazyScreen} from '@/components/loading/lazy-screen'
import type {TextKey} from '@/core/translate'

/**
 * Params is what ties a loader to its modal: the component it resolves to must accept the props
 * for these very params. A modal is narrow unless the third argument says otherwise, as it does
 * for CallRating.
 */
const modal = <Params>(
  title: TextKey,
  load: () => Promise<ComponentType<ActionModalProps<Params>>>,
  isWide = false,
) => ({title, Content: lazyScreen(load), isWide})

/**
 * One import for several modals: the module is evaluated once, and whichever of them is shown
 * first brings the code of the others along.
 */
const simple = () => import('@/components/action-modal/simple-action-modals')

/** The modals by name: what a screen reader announces, and the content, fetched when it is first shown. */
export const actionModals: {
  /**
   * Mapped over all names, so a name without an entry, or with content made for another modal's
   * params, fails the type check.
   */
  [Name in ActionModalName]: ReturnType<typeof modal<ActionModals[Name]>>
} = {
  About: modal('ABOUT_MODAL_TITLE', async () => (await simple()).AboutModal),
  AllowAccessPhoneContacts: modal(
    'MODAL_ALLOW_ACCESS_TO_PHONE_CONTACTS_TITLE',
    async () =>
      (await import('@/contacts/add-patients/ModalAllowAccessPhoneContacts'))
        .ModalAllowAccessPhoneContacts,
  ),
  CallRating: modal(
    'CALL_RATING_TITLE',
    async () => (await import('@/meetings/CallRatingModal')).CallRatingModal,
    true,
  ),
  CallRatingFeedback: modal(
    'CALL_RATING_FEEDBACK_TITLE',
    async () => (await simple()).CallRatingFeedbackModal,
  ),
  ContactAddedSummary: modal(
    'IMPORT_CONTACTS_HEADER_TITLE_SELECT_CONTACTS',
    async () =>
      (await import('@/contacts/add-patients/ModalContactsAddedSummary')).ModalContactsAddedSummary,
  ),
  CreatePin: modal('CREATE_YOUR_PIN_CODE_TITLE', async () => (await simple()).CreatePinModal),
  HowToConnect: modal(
    'MODAL_HOW_TO_CONNECT_TITLE',
    async () => (await import('@/contacts/invitation/ModalHowToConnect')).ModalHowToConnect,
  ),
  ImportContacts: modal(
    'IMPORT_CONTACTS_HEADER_TITLE_SELECT_CONTACTS',
    async () => (await import('@/contacts/add-patients/ModalImportContacts')).ModalImportContacts,
  ),
  IndividualPushNotificationPermission: modal(
    'FORCE_PATIENT_PUSH_NOTIFICATION_TITLE',
    async () => (await simple()).PushNotificationPermissionModal,
  ),
  InviteConfirmation: modal(
    'MODAL_INVITE_CONFIRMATION_MULTI_PARTICIPANTS_TITLE',
    async () =>
      (await import('@/contacts/invitation/ModalInviteConfirmation')).ModalInviteConfirmation,
  ),
  JoinCallAsGuest: modal(
    'JOIN_GUEST_CALL_TITLE',
    async () => (await simple()).JoinCallAsGuestModal,
  ),
  LeftMeetingAsGuest: modal(
    'LEFT_GUEST_CALL_TITLE',
    async () => (await simple()).LeftMeetingAsGuestModal,
  ),
  RepresentativeAllowNotifications: modal(
    'REPRESENTATIVES_ONBOARDING_ALLOW_NOTIFICATIONS_TITLE',
    async () => (await simple()).AllowNotificationsModal,
  ),
}

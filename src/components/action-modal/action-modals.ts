import type {ComponentType} from 'react'

import {lazyScreen} from '@/components/loading/lazy-screen'

/** How the sheet behaves, beside what the modal itself wants to know. */
export interface ActionModalParams {
  disableBackdropClose?: boolean
  disableModalSwipe?: boolean
  disableIconClose?: boolean
  forceFullHeight?: boolean
  noContentPadding?: boolean
  [ownParameter: string]: unknown
}

export interface ActionModalProps {
  /** The person has answered: closes the modal, and its opener goes on. */
  onResponse: () => void
  params: ActionModalParams
}

const modal = (title: string, load: () => Promise<ComponentType<ActionModalProps>>) => ({
  title,
  Content: lazyScreen(load),
})

const simple = () => import('./simple-action-modals')

/** The modals by name: what a screen reader announces, and the content, fetched when it is first shown. */
export const actionModals = {
  About: modal('ABOUT_MODAL_TITLE', async () => (await simple()).AboutModal),
  CallRatingFeedback: modal(
    'CALL_RATING_FEEDBACK_TITLE',
    async () => (await simple()).CallRatingFeedbackModal,
  ),
  CreatePin: modal('CREATE_YOUR_PIN_CODE_TITLE', async () => (await simple()).CreatePinModal),
  IndividualPushNotificationPermission: modal(
    'FORCE_PATIENT_PUSH_NOTIFICATION_TITLE',
    async () => (await simple()).PushNotificationPermissionModal,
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

export type ActionModalName = keyof typeof actionModals

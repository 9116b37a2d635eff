/*
 * Defines the modals that consist of a few words and one button. Each one picks its illustration
 * and text keys and hands them to Message, which translates title and button and leaves the layout
 * to SimpleActionModal. Pressing the button ends in onResponse, which closes the modal. The title
 * keys are repeated in action-modals.ts for screen readers, so a change here belongs there too, or
 * the announced title differs from the visible one.
 */
import type {ComponentProps} from 'react'

import guestAppointment from '@/_assets/images/guest-appointment.svg'
import mark from '@/_assets/images/mark.svg'
import notificationsPatient from '@/_assets/images/notifications-patient.svg'
import notificationsProfessional from '@/_assets/images/notifications-professional.svg'
import {trackGuestCallJoinCall} from '@/backend/analytics/trackers'
import type {ActionModalProps} from '@/components/action-modal/action-modal-props'
import {appVersion} from '@/core/device/app-version'
import {BUILD_REVISION} from '@/core/device/build-facts'
import {getEnvironment} from '@/core/settings/environment'
import {type TextKey, useTranslate} from '@/core/translate'
import {SimpleActionModal} from './SimpleActionModal'

/**
 * Title and button are narrowed to text keys, while body is text already translated, because it
 * may need values filled in, as in AboutModal.
 */
interface Props extends Pick<ComponentProps<typeof SimpleActionModal>, 'illustration' | 'body'> {
  title: TextKey
  button: TextKey
  onAction: () => void
}

function Message({title, button, ...props}: Props) {
  const translate = useTranslate()
  return (
    <SimpleActionModal {...props} title={translate(title)} button={{label: translate(button)}} />
  )
}

export function AboutModal({onResponse}: ActionModalProps) {
  const translate = useTranslate()
  // The text gets its three values first, and the line break is replaced in the result. With a
  // string as its pattern, replace changes the first match only, so a second written break would
  // stay visible as a backslash and an n.
  const facts = translate('ABOUT_MODAL_BODY', {
    version: appVersion,
    revision: BUILD_REVISION,
    environment: getEnvironment(),
  })
  return (
    <Message
      illustration={{type: 'image', source: mark}}
      title="ABOUT_MODAL_TITLE"
      // The texts write this line break as two characters.
      body={facts.replace('\\n', '\n')}
      button="ABOUT_MODAL_BUTTON"
      onAction={onResponse}
    />
  )
}

export const CallRatingFeedbackModal = ({onResponse}: ActionModalProps) => (
  <Message
    illustration={{type: 'symbol', text: '👍'}}
    title="CALL_RATING_FEEDBACK_TITLE"
    button="GENERIC_CLOSE"
    onAction={onResponse}
  />
)

/**
 * The hook is called inside the JSX, but still unconditionally and once per render, as hooks
 * require.
 */
export const CreatePinModal = ({onResponse}: ActionModalProps) => (
  <Message
    illustration={{type: 'symbol', text: '🔐'}}
    title="CREATE_YOUR_PIN_CODE_TITLE"
    body={useTranslate()('CREATE_YOUR_PIN_CODE_BODY')}
    button="CREATE_YOUR_PIN_CODE_BUTTON"
    onAction={onResponse}
  />
)

export const JoinCallAsGuestModal = ({onResponse}: ActionModalProps) => (
  <Message
    illustration={{type: 'image', source: guestAppointment}}
    title="JOIN_GUEST_CALL_TITLE"
    button="JOIN_GUEST_CALL_BUTTON"
    onAction={() => {
      // The join is tracked first, while the modal is still open; onResponse then closes it and
      // lets its opener go on.
      trackGuestCallJoinCall()
      onResponse()
    }}
  />
)

/**
 * With neither illustration nor body, SimpleActionModal begins with the title.
 */
export const LeftMeetingAsGuestModal = ({onResponse}: ActionModalProps) => (
  <Message title="LEFT_GUEST_CALL_TITLE" button="LEFT_GUEST_CALL_BUTTON" onAction={onResponse} />
)

/** For patients. */
export const PushNotificationPermissionModal = ({onResponse}: ActionModalProps) => (
  <Message
    illustration={{type: 'image', source: notificationsPatient}}
    title="FORCE_PATIENT_PUSH_NOTIFICATION_TITLE"
    button="GENERIC_OK"
    onAction={onResponse}
  />
)

/** For professionals who have just filled in their profile. */
export const AllowNotificationsModal = ({onResponse}: ActionModalProps) => (
  <Message
    illustration={{type: 'image', source: notificationsProfessional}}
    title="REPRESENTATIVES_ONBOARDING_ALLOW_NOTIFICATIONS_TITLE"
    button="GENERIC_OK"
    onAction={onResponse}
  />
)

/*
 * Confirms that an invitation was sent and reports the end of that flow to analytics. The variant
 * alone decides on picture, texts and tracker.
 */
import {useEffect} from 'react'

import toAppointment from '@/_assets/images/invite-sent-appointment.svg'
import toChat from '@/_assets/images/invite-sent-chat.svg'
import {
  trackRepresentativeInviteChatEnded,
  trackRepresentativeInviteMeetingEnded,
} from '@/backend/analytics/trackers'
import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {SimpleActionModal} from '@/components/action-modal/SimpleActionModal'
import {useTranslateSuffix} from './translate-suffix'

/** The invitation is on its way. */
export function ModalInviteConfirmation({
  params,
  onResponse,
}: ActionModalProps<ActionModals['InviteConfirmation']>) {
  const {title, variant} = params
  const translateVariant = useTranslateSuffix({suffix: variant})
  // Whatever isn't 'appointment' counts as a chat, for the picture as well as for the tracking.
  const isAppointment = variant === 'appointment'

  // Hangs on the boolean rather than on `params`, so that a render with a new but equal object
  // doesn't report the same invitation again.
  useEffect(() => {
    if (isAppointment) trackRepresentativeInviteMeetingEnded()
    else trackRepresentativeInviteChatEnded()
  }, [isAppointment])

  return (
    <SimpleActionModal
      illustration={{type: 'image', source: isAppointment ? toAppointment : toChat}}
      title={title}
      body={translateVariant('MODAL_INVITE_CONFIRMATION_BODY')}
      button={{label: translateVariant('MODAL_INVITE_CONFIRMATION_BUTTON')}}
      onAction={onResponse}
    />
  )
}

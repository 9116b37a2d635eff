/*
 * Sends the invitation on screen by one of two ways with a common shape: each makes its request
 * and returns `leadOn`, `clear` and perhaps `news`, and this hook decides which of them to use. It
 * leads on only if the store still holds the same invitation and one of the steps is still shown.
 * For clearing, the same invitation is enough. Once the sending has succeeded, the invitation is
 * forgotten and a message shown in either case.
 */
import {useStore} from 'react-redux'

import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {
  SYSTEM_MESSAGE_ADD_PATIENT_ERROR,
  SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {useTranslate} from '@/core/translate'
import {navigationContainerRef} from '@/navigation/navigation'
import {
  REPRESENTATIVE_MEETINGS_NEW,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
} from '@/navigation/route-names'
import {showActionModal} from '@/state/action-modal'
import type {AppStore} from '@/state/store/store-access'
import {forgetInvitation, isPageOf, isSameInvitation, selectInvitation} from './invitation'
import {sendToAppointment} from './send-to-appointment'
import {sendToChat} from './send-to-chat'
import {useTranslateSuffix} from './translate-suffix'
import {type InvitationScreenProps, useInvitation} from './useInvitation'

/** The steps of an invitation. Whoever has gone elsewhere while it was sent stays there. */
const steps = [
  REPRESENTATIVE_MEETINGS_NEW,
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
]

/**
 * Pairs each way with the message for its failure. Both are called with the store and the page's
 * address; `sendToChat` takes only the store and ignores the address.
 */
const ways = {
  chat: {send: sendToChat, errorKey: SYSTEM_MESSAGE_ADD_PATIENT_ERROR},
  appointment: {
    send: sendToAppointment,
    errorKey: SYSTEM_MESSAGE_APPOINTMENT_INVITE_MEETING_DETAILS_ERROR,
  },
}

/** Sends the invitation whose page is on screen. After a failure it stays there, to be sent again. */
export const useSendInvitation = (props: InvitationScreenProps) => {
  const {navigation, route} = props
  const store = useStore() as AppStore
  const url = route.params?.url ?? ''
  const {variant, invitation} = useInvitation(props, 'PreviewWebview', to => isPageOf(url, to))
  const phoneNumber = invitation?.phoneNumber ?? ''
  const [isSending, run] = useBusy()
  const attempt = useAttempt()
  const translate = useTranslate()
  const translateVariant = useTranslateSuffix({suffix: variant})

  const send = async () => {
    if (!invitation) return
    // The invitation itself decides the way. The route's variant serves for the comparison and the
    // texts below.
    const way = invitation.appointment ? ways.appointment : ways.chat
    await attempt(way.errorKey, async () => {
      // An error here skips the rest of the callback, so nothing is cleared or forgotten and the
      // same invitation can be sent again.
      const {leadOn, clear, news} = await way.send(store, url)
      // Settled before `leadOn` and `clear` run, as they change the route and the store that these
      // two answers come from.
      const isStillMeant = isSameInvitation(selectInvitation(store.getState(), variant), invitation)
      const isThere = steps.includes(navigationContainerRef.getCurrentRoute()?.name ?? '')
      // The screens leave when their invitation is gone, so this one leads on first.
      if (isStillMeant && isThere) leadOn(navigation)
      if (isStillMeant) clear()
      forgetInvitation(invitation)
      const title = phoneNumber
        ? translateVariant('MODAL_INVITE_CONFIRMATION_TITLE', {
            fullName: formatPhoneNumber(phoneNumber),
          })
        : translate('MODAL_INVITE_CONFIRMATION_MULTI_PARTICIPANTS_TITLE')
      // `news` takes the place of the confirmation. After a conflict in the chat, for example, the
      // user reads that the patient exists already and not that an invitation was sent.
      store.dispatch(news ?? showActionModal('InviteConfirmation', {title, variant}))
    })
  }

  return {
    variant,
    previewUrl: `${url}?preview=true`,
    phoneNumber,
    isSending,
    onSend: () => run(send),
  }
}

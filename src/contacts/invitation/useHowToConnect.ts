/*
 * Gives the handlers for what can be done with one contact: plan an appointment, start a chat
 * invitation or remove the patient. The first two make the contact the current one in the store,
 * navigate, track the choice and call `onResponse` straight away. Removal asks for consent first,
 * runs under the busy flag, and calls `onResponse` afterwards only if `isHere` still holds.
 */
import {useStore} from 'react-redux'
import {
  trackRepresentativeInviteChatStarted,
  trackRepresentativeInviteMeetingStarted,
} from '@/backend/analytics/trackers'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE} from '@/navigation/route-names'
import {startMeetingCreation} from '@/navigation/start-meeting-creation'
import {useIsHere} from '@/navigation/useIsHere'
import {changeCurrentContact, changeNewContact} from '@/state/contacts'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'

import {deactivatePatient} from '../deactivate-patient'

/**
 * `onResponse` follows a choice that was acted on. Opening the question about removal doesn't call
 * it yet.
 */
interface Options {
  individual: Contact
  onResponse: () => void
}

export const useHowToConnect = ({individual, onResponse}: Options) => {
  const store = useStore() as AppStore
  const {dispatch} = store
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const [isLoading, runOnce] = useBusy()
  const attempt = useAttempt({thing: individual.id})
  const isHere = useIsHere()

  const handleAppointmentClick = () => {
    dispatch(changeCurrentContact(individual))
    startMeetingCreation(navigationContainerRefNavigation, {individualId: individual.id})
    trackRepresentativeInviteMeetingStarted()
    onResponse()
  }

  const handleChatClick = () => {
    // Somebody who was about to be added, and then wasn't, would be invited instead.
    dispatch(changeNewContact(null))
    // The route carries just the variant. The sending reads the person from the store, so the
    // contact has to be set there, too.
    dispatch(changeCurrentContact(individual))
    navigationContainerRefNavigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {
      variant: 'chat',
    })
    trackRepresentativeInviteChatStarted()
    onResponse()
  }

  // `runOnce` starts with the confirmed removal, so the time spent on the question doesn't count
  // as loading.
  const removePatient = () =>
    runOnce(async () => {
      await attempt(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR, () =>
        deactivatePatient(store, individual, translate),
      )
      // Asked after the wait, because the answer may change while the removal runs.
      if (isHere()) onResponse()
    })

  const handleDeleteClick = () =>
    askConsent({
      title: translate('MODAL_HOW_TO_CONNECT_DELETE_BUTTON_TITLE'),
      message: translate('MODAL_HOW_TO_CONNECT_DELETE_CONFIRMATION'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: removePatient,
    })

  return {isLoading, handleAppointmentClick, handleChatClick, handleDeleteClick}
}

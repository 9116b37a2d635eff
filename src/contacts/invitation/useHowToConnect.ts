import {useState} from 'react'
import {useStore} from 'react-redux'
import {
  trackRepresentativeInviteChatStarted,
  trackRepresentativeInviteMeetingStarted,
} from '@/backend/analytics/trackers'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {PARAMETER_INVITE_MESSAGE_VARIANT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE} from '@/navigation/route-names'
import {startMeetingCreation} from '@/navigation/start-meeting-creation'
import {selectActionModalState} from '@/state/action-modal'
import {changeCurrentContact, changeNewContact} from '@/state/contacts'
import {setParticipantsFromContacts} from '@/state/meetings'
import type {Contact} from '@/state/records/contact'
import type {AppStore} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

import {deactivatePatient} from '../deactivate-patient'

interface Options {
  individual: Contact
  onResponse: () => void
}

export const useHowToConnect = ({individual, onResponse}: Options) => {
  const store = useStore() as AppStore
  const {dispatch, getState} = store
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const [isLoading, setLoading] = useState(false)

  const handleAppointmentClick = () => {
    dispatch(setParticipantsFromContacts([individual]))
    dispatch(changeCurrentContact(individual))
    startMeetingCreation(navigationContainerRefNavigation)
    trackRepresentativeInviteMeetingStarted()
    onResponse()
  }

  const handleChatClick = () => {
    // Somebody who was about to be added, and then wasn't, would be invited instead.
    dispatch(changeNewContact(null))
    dispatch(changeCurrentContact(individual))
    navigationContainerRefNavigation.navigate(REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE, {
      [PARAMETER_INVITE_MESSAGE_VARIANT]: 'chat',
    })
    trackRepresentativeInviteChatStarted()
    onResponse()
  }

  const isStillOpen = () => {
    const {dialog} = selectActionModalState(getState())
    return (dialog?.params as Partial<Options> | undefined)?.individual === individual
  }

  const removePatient = async () => {
    setLoading(true)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR))
    try {
      await deactivatePatient(store, individual, translate)
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      dispatch(showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR))
    }
    setLoading(false)
    if (isStillOpen()) onResponse()
  }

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

import {useState} from 'react'
import {useStore} from 'react-redux'
import {
  trackRepresentativeInviteChatStarted,
  trackRepresentativeInviteMeetingStarted,
} from '@/backend/analytics/trackers'
import {deactivate} from '@/backend/contacts/individuals'
import {isViolatedInvariantError} from '@/backend/guards/invariants'
import {askConsent} from '@/components/overlays/ask-consent'
import {assertNonNull} from '@/core/assert'
import {PARAMETER_INVITE_MESSAGE_VARIANT} from '@/core/settings/constants'
import {
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR,
  SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS,
} from '@/core/settings/system-message-keys'
import {formatOrganizationName} from '@/core/text/organization-name'
import {formatToFullName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import {navigationContainerRefNavigation} from '@/navigation/navigation'
import {REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE} from '@/navigation/route-names'
import {startMeetingCreation} from '@/navigation/start-meeting-creation'
import {selectActionModalState} from '@/state/action-modal'
import {changeCurrentContact, changeNewContact} from '@/state/contacts'
import {setParticipantsFromContacts} from '@/state/meetings'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'

interface Options {
  individual: Contact
  onResponse: () => void
}

export const useHowToConnect = ({individual, onResponse}: Options) => {
  const {dispatch, getState} = useStore() as AppStore
  const translate = useTranslate()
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
    const {id: individualId, firstName, lastName} = individual
    setLoading(true)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR))
    try {
      const organizationId = assertNonNull(sessionHolder.getOrganizationId())
      await deactivate(dispatch, {organizationId, individualId})
      dispatch(
        showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS, {
          fullName: formatToFullName(firstName, lastName, translate('GENERIC_CONTACT')),
          workspaceName: formatOrganizationName(selectOrganization(getState()).name, translate),
        }),
      )
    } catch (error) {
      if (isViolatedInvariantError(error)) return
      dispatch(showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR))
    }
    setLoading(false)
    if (isStillOpen()) onResponse()
  }

  const handleDeleteClick = () =>
    askConsent(
      {
        title: translate('MODAL_HOW_TO_CONNECT_DELETE_BUTTON_TITLE'),
        message: translate('MODAL_HOW_TO_CONNECT_DELETE_CONFIRMATION'),
        cancelText: translate('GENERIC_CANCEL'),
        confirmText: translate('GENERIC_DELETE'),
        isDestructive: true,
        onConfirm: removePatient,
      },
      dispatch,
    )

  return {isLoading, handleAppointmentClick, handleChatClick, handleDeleteClick}
}

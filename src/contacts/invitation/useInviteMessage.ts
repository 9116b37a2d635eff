import {useState} from 'react'
import {useStore} from 'react-redux'

import {trackRepresentativeEditInvitationMessage} from '@/backend/analytics/trackers'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {useBusy} from '@/core/async/useBusy'
import {logger} from '@/core/logger'
import {PARAMETER_INVITE_MESSAGE_VARIANT, PARAMETER_URL} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR} from '@/core/settings/system-message-keys'
import {REPRESENTATIVES_INVITE_CONTACT_PREVIEW} from '@/navigation/route-names'
import type {AppStore} from '@/state/store/store-access'
import {hideSystemMessage, showSystemMessage} from '@/state/system-message'
import {createPage} from './create-page'
import {
  findMessage,
  isSameInvitation,
  keepMessage,
  keepPage,
  selectInvitation,
  type Variant,
} from './invitation'
import {useOrganizationTranslateSuffix, useTranslateSuffix} from './translate-suffix'
import {type InvitationScreenProps, useInvitation} from './useInvitation'

export const useInviteMessage = (props: InvitationScreenProps) => {
  const {navigation} = props
  const {dispatch, getState} = useStore() as AppStore
  const {variant, invitation} = useInvitation(props, 'InviteMessage')
  const translate = useTranslateSuffix({suffix: variant})
  const organizationTranslate = useOrganizationTranslateSuffix({suffix: variant})
  const [typed, setTyped] = useState(() => invitation && findMessage(invitation))
  const [isLoading, run] = useBusy()

  // The patient reads it, so it is in the workspace's language as soon as that is there.
  const message = typed ?? (organizationTranslate ?? translate)('SCREEN_CUSTOM_INVITE_MESSAGE_TEXT')

  const handleMessageChange = (text: string) => {
    setTyped(text)
    if (invitation) keepMessage(invitation, text)
  }

  const openPreview = async () => {
    const isStillMeant = () =>
      navigation.isFocused() && isSameInvitation(selectInvitation(getState(), variant), invitation)
    dispatch(hideSystemMessage(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR))
    try {
      const url = await withOrganizationInvariant(createPage(variant as Variant, message))
      if (!invitation || !isStillMeant()) return
      keepPage(url, invitation)
      navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_PREVIEW, {
        [PARAMETER_URL]: url,
        [PARAMETER_INVITE_MESSAGE_VARIANT]: variant,
      })
      if (typed !== undefined) trackRepresentativeEditInvitationMessage()
    } catch (error) {
      if (!isStillMeant()) return
      logger.error(`Failed to make the invitation page: ${error}`)
      dispatch(showSystemMessage(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR))
    }
  }

  return {
    translate,
    phoneNumber: invitation?.phoneNumber ?? '',
    message,
    loading: isLoading,
    enableNext: !isLoading && message !== '',
    handleMessageChange,
    handleNextClick: () => run(openPreview),
  }
}

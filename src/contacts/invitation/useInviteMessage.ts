import {useState} from 'react'
import {useStore} from 'react-redux'

import {trackRepresentativeEditInvitationMessage} from '@/backend/analytics/trackers'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {PARAMETER_INVITE_MESSAGE_VARIANT, PARAMETER_URL} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR} from '@/core/settings/system-message-keys'
import {REPRESENTATIVES_INVITE_CONTACT_PREVIEW} from '@/navigation/route-names'
import type {AppStore} from '@/state/store/store-access'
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
  const {getState} = useStore() as AppStore
  const {variant, invitation} = useInvitation(props, 'InviteMessage')
  const translate = useTranslateSuffix({suffix: variant})
  const organizationTranslate = useOrganizationTranslateSuffix({suffix: variant})
  const [typed, setTyped] = useState(() => invitation && findMessage(invitation))
  const [isLoading, run] = useBusy()
  const attempt = useAttempt()

  // The patient reads it, so it is in the workspace's language as soon as that is there.
  const message = typed ?? (organizationTranslate ?? translate)('SCREEN_CUSTOM_INVITE_MESSAGE_TEXT')

  const handleMessageChange = (text: string) => {
    setTyped(text)
    if (invitation) keepMessage(invitation, text)
  }

  const openPreview = () =>
    attempt(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR, async () => {
      const url = await withOrganizationInvariant(createPage(variant as Variant, message))
      const isStillMeant =
        navigation.isFocused() &&
        isSameInvitation(selectInvitation(getState(), variant), invitation)
      if (!invitation || !isStillMeant) return
      keepPage(url, invitation)
      navigation.navigate(REPRESENTATIVES_INVITE_CONTACT_PREVIEW, {
        [PARAMETER_URL]: url,
        [PARAMETER_INVITE_MESSAGE_VARIANT]: variant,
      })
      if (typed !== undefined) trackRepresentativeEditInvitationMessage()
    })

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

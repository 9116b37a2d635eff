import {useIsFocused} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {useSelector} from 'react-redux'

import {logger} from '@/core/logger'
import {PARAMETER_INVITE_MESSAGE_VARIANT} from '@/core/settings/constants'
import {safelyGoBack} from '@/navigation/navigation'
import type {
  REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE,
  REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import type {RootState} from '@/state/store/root-reducer'
import {type Invitation, isSameInvitation, selectInvitation} from './invitation'

export type InvitationScreenProps = ScreenProps<
  | typeof REPRESENTATIVES_INVITE_CONTACT_INVITE_MESSAGE
  | typeof REPRESENTATIVES_INVITE_CONTACT_PREVIEW
>

/**
 * The invitation that a screen was opened with. It leaves when there is none, and when meanwhile somebody else has been
 * chosen: nobody may get what was written for another.
 */
export const useInvitation = (
  {navigation, route}: InvitationScreenProps,
  screenName: string,
  isValid: (invitation: Invitation) => boolean = () => true,
) => {
  const variant = route.params?.[PARAMETER_INVITE_MESSAGE_VARIANT]
  const current = useSelector(
    (state: RootState) => selectInvitation(state, variant),
    isSameInvitation,
  )
  const [invitation] = useState(current)
  const isStale = !invitation || !isSameInvitation(invitation, current) || !isValid(invitation)
  const isFocused = useIsFocused()

  // biome-ignore lint/correctness/useExhaustiveDependencies: also when the screen comes to the front again
  useEffect(() => {
    // One that is just being left stays drawn until it has moved out.
    if (!isStale || !navigation.isFocused()) return
    logger.error(`invalid state, leaving ${screenName} screen`)
    safelyGoBack(navigation)
  }, [isStale, isFocused])

  return {variant, invitation}
}

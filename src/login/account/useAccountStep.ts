import {useCallback, useState} from 'react'
import {useSelector} from 'react-redux'

import type {UserDto} from '@/api-clients/organizations/UserApi'
import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {saveUserInfo} from '@/backend/session/session'
import {assertNonNull} from '@/core/assert'
import {PARAMETER_OUTSIDE_ONBOARDING_FLOW} from '@/core/settings/constants'
import {type TextKey, useTranslate} from '@/core/translate'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {safelyGoBack} from '@/navigation/navigation'
import type {LOGIN_SET_EMAIL, LOGIN_SET_NAME} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectRoleIndependentUserUuid} from '@/state/login-state'

export type AccountStepProps = ScreenProps<typeof LOGIN_SET_NAME | typeof LOGIN_SET_EMAIL>

/** A step of the login that the More tab opens as well, to change what was once given. */
export const useAccountStep = ({navigation, route}: AccountStepProps) => {
  const translate = useTranslate()
  const userUuid = useSelector(selectRoleIndependentUserUuid)
  const [isLoading, setLoading] = useState(false)
  const [errorKey, setErrorKey] = useState<TextKey>()

  const isInLogin = !route.params?.[PARAMETER_OUTSIDE_ONBOARDING_FLOW]
  const returnToMore = useCallback(() => safelyGoBack(navigation), [navigation])
  const {advance, goBack} = useLoginNavigate(
    route.name,
    navigation,
    isInLogin ? undefined : returnToMore,
  )

  const save = async (
    change: (userUuid: string) => Promise<UserDto>,
    toErrorKey: (error: unknown) => TextKey,
  ) => {
    setErrorKey(undefined)
    setLoading(true)
    try {
      await saveUserInfo(await withLoggedInStateInvariant(change(assertNonNull(userUuid))))
      if (isInLogin) await advance()
      // Whoever has gone back meanwhile stays there.
      else if (navigation.isFocused()) goBack()
    } catch (error) {
      setErrorKey(toErrorKey(error))
    }
    setLoading(false)
  }

  return {
    isLoading,
    errorKey,
    save,
    onLeave: goBack,
    leaveText: translate(isInLogin ? 'GENERIC_LOGOUT' : 'GENERIC_CANCEL'),
    submitText: translate(isInLogin ? 'GENERIC_NEXT' : 'GENERIC_DONE'),
  }
}

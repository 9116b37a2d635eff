/*
 * Supplies the deletion screen with its busy flag and handlers. Pressing delete asks for consent,
 * consent starts the deletion through runOnce, and a successful deletion ends in a logout.
 */
import {useDispatch} from 'react-redux'

import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {logout} from '@/backend/session/logout'
import {deactivateLoggedInUser} from '@/backend/session/users'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import type {Dispatch} from '@/state/store/store-access'

export const useDeleteAccount = ({navigation}: Pick<ScreenProps, 'navigation'>) => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const attempt = useAttempt()
  const [isLoading, runOnce] = useBusy()

  const deleteAccount = () =>
    attempt(SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR, async () => {
      // The order matters: if the deactivation fails, the logout is skipped and the attempt
      // reports the error under its key. The guard is there because the answer can come after
      // somebody else has signed in, and the logout below would then end their session.
      await withLoggedInStateInvariant(deactivateLoggedInUser())
      await logout({dispatch, navigation, hardLogout: true})
    })

  const onDeleteAccount = () =>
    askConsent({
      title: translate('DELETE_ACCOUNT_CONFIRM_TITLE'),
      message: translate('DELETE_ACCOUNT_CONFIRM_DESCRIPTION'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      // Only the deletion goes through runOnce, so isLoading doesn't cover the time in which the
      // question is open.
      onConfirm: () => runOnce(deleteAccount),
    })

  return {isLoading, onDeleteAccount, onBack: () => safelyGoBack(navigation)}
}

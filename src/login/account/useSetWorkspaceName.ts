import {useState} from 'react'
import {useDispatch, useStore} from 'react-redux'

import {logout} from '@/backend/session/logout'
import {patchOrganization} from '@/backend/workspace/organizations'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useDiscardQuestion} from '@/components/useDiscardQuestion'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {navigateToSelectedRole} from '@/login/flow/enter-app'
import {useBackButtons} from '@/login/flow/useBackButtons'
import {REPRESENTATIVES_SET_WORKSPACE_NAME} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {useHeldReload} from '@/navigation/useHeldRemoval'
import {selectLoginState} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'

export const useSetWorkspaceName = (navigation: Navigation) => {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const {getState} = useStore<RootState>()
  const [workspaceName, setWorkspaceName] = useState('')
  const [isLoading, runOnce] = useBusy()
  const askToDiscard = useDiscardQuestion({
    question: {
      title: translate('SET_WORKSPACE_NAME_DISCARD_CONFIRMATION_TITLE'),
      message: translate('SET_WORKSPACE_NAME_DISCARD_CONFIRATION_BODY'),
      discardButtonText: translate('SET_WORKSPACE_NAME_DISCARD_BUTTON'),
      stayButtonText: translate('SET_WORKSPACE_NAME_CONTINUE_EDIT_BUTTON'),
    },
  })

  const logOut = () => {
    logout({dispatch, navigation})
  }
  // Asked first: a login that is over can't be gone on with.
  const onLogout = () => (workspaceName ? askToDiscard(logOut) : logOut())
  useBackButtons(REPRESENTATIVES_SET_WORKSPACE_NAME, navigation, onLogout)
  useHeldReload(() => workspaceName !== '')

  const saveAndEnter = async () => {
    const organizationId = assertNonNull(selectOrganization(getState()).id)
    await patchOrganization(dispatch, {organizationId, name: workspaceName.trim()})
    const loginState = selectLoginState(getState())
    await navigateToSelectedRole('ORGANIZATION_REPRESENTATIVE', {dispatch, navigation, loginState})
  }

  return {
    workspaceName,
    canSubmit: !isLoading && workspaceName.trim() !== '',
    isLoading,
    onType: setWorkspaceName,
    onSave: () => runOnce(() => attempt(SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR, saveAndEnter)),
    onLogout,
  }
}

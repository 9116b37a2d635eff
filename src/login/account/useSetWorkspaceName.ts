import {useState} from 'react'
import {useDispatch, useStore} from 'react-redux'

import {patchOrganization} from '@/backend/workspace/organizations'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {assertNonNull} from '@/core/assert'
import {useBusy} from '@/core/async/useBusy'
import {SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {navigateToSelectedRole} from '@/login/flow/enter-app'
import {useLoginNavigate} from '@/login/flow/useLoginNavigate'
import {REPRESENTATIVES_SET_WORKSPACE_NAME} from '@/navigation/route-names'
import type {Navigation} from '@/navigation/types'
import {selectLoginState} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'

export const useSetWorkspaceName = (navigation: Navigation) => {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  const attempt = useAttempt()
  const {getState} = useStore<RootState>()
  const {goBack} = useLoginNavigate(REPRESENTATIVES_SET_WORKSPACE_NAME, navigation)
  const [workspaceName, setWorkspaceName] = useState('')
  const [isLoading, runOnce] = useBusy()
  const {setDirty} = useConfirmNavigatingAway({
    question: {
      title: translate('SET_WORKSPACE_NAME_DISCARD_CONFIRMATION_TITLE'),
      message: translate('SET_WORKSPACE_NAME_DISCARD_CONFIRATION_BODY'),
      discardButtonText: translate('SET_WORKSPACE_NAME_DISCARD_BUTTON'),
      stayButtonText: translate('SET_WORKSPACE_NAME_CONTINUE_EDIT_BUTTON'),
    },
  })

  const onType = (text: string) => {
    setWorkspaceName(text)
    setDirty(true)
  }

  const saveAndEnter = async () => {
    const organizationId = assertNonNull(selectOrganization(getState()).id)
    await patchOrganization(dispatch, {organizationId, name: workspaceName.trim()})
    setDirty(false)
    const loginState = selectLoginState(getState())
    await navigateToSelectedRole('ORGANIZATION_REPRESENTATIVE', {dispatch, navigation, loginState})
  }

  return {
    workspaceName,
    canSubmit: !isLoading && workspaceName.trim() !== '',
    isLoading,
    onType,
    onSave: () => runOnce(() => attempt(SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR, saveAndEnter)),
    onLogout: goBack,
  }
}

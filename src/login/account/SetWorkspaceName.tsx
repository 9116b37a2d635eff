import {FormView} from '@/components/form-view'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {StepForm} from './StepForm'
import {useSetWorkspaceName} from './useSetWorkspaceName'

/** A professional's new workspace gets its name before it is entered. */
export function SetWorkspaceName({navigation}: ScreenProps) {
  const {workspaceName, canSubmit, isLoading, onType, onSave, onLogout} =
    useSetWorkspaceName(navigation)
  const translate = useTranslate()
  return (
    <StepForm
      title={translate('NEW_ONBOARDING_SCREEN_WORKSPACE_TITLE')}
      description={translate('NEW_ONBOARDING_SCREEN_WORKSPACE_TEXT')}
      leaveText={translate('GENERIC_LOGOUT')}
      onLeave={onLogout}
      submitText={translate('GENERIC_NEXT')}
      canSubmit={canSubmit}
      onSubmit={onSave}
      isLoading={isLoading}
      banners={[
        {
          messageKey: SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR,
          text: 'SYSTEM_MESSAGE_SET_WORKSPACE_NAME_ERROR',
          look: 'error',
          stays: true,
        },
      ]}
    >
      <FormView.TextInput
        value={workspaceName}
        placeholder={translate('NEW_ONBOARDING_SCREEN_WORKSPACE_PLACEHOLDER')}
        autofocus
        onChangeText={onType}
        onKeyPress={event => submitOnEnterKey(event, onSave, canSubmit)}
      />
    </StepForm>
  )
}

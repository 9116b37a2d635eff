/*
 * Renders the fields for the workspace's name and the profession, both controlled by `details` and
 * sending edits up one field at a time. Only the name can carry an error. The profession may stay
 * empty: saving then skips it.
 */
import {FormView} from '@/components/form-view'
import {useTranslate} from '@/core/translate'
import type {StepProps} from './useFillDetails'

export function ProfessionalDetails({
  details: {workspaceName, profession},
  workspaceNameError,
  onChange,
  onNext,
}: StepProps) {
  const translate = useTranslate()
  // Any value but this code reaches the field as it is, such as the true that `checkWorkspaceName`
  // gives for a blank name.
  const hasEmoji = workspaceNameError === 'emoji-in-workspace-name'
  return (
    <>
      <FormView.FloatTextField
        autoFocus
        placeholder={translate('REPRESENTATIVES_ONBOARDING_BUSINESS_NAME_LABEL')}
        // Only the error is to be seen then, but screen readers still need the name.
        placeholderStyle={hasEmoji && {opacity: 0}}
        value={workspaceName}
        error={
          hasEmoji
            ? translate('REPRESENTATIVES_ONBOARDING_EMOJI_IN_WORKSPACE_NAME_ERROR')
            : workspaceNameError
        }
        autoCapitalize="sentences"
        autoComplete="off"
        onChangeText={text => onChange({workspaceName: text})}
        onSubmitEditing={onNext}
      />
      <FormView.FloatTextField
        placeholder={translate('REPRESENTATIVES_ONBOARDING_PROFESSION_LABEL')}
        value={profession}
        autoCapitalize="sentences"
        autoComplete="off"
        onChangeText={text => onChange({profession: text})}
        onSubmitEditing={onNext}
      />
    </>
  )
}

import {FormView} from '@/components/form-view'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {LoadingModal} from '@/components/loading'
import {useTranslate} from '@/core/translate'
import {useOpenings} from '@/login/flow/useOpenings'
import {StepForm} from './StepForm'
import {type Props, useEnterWorkspaceCode} from './useEnterWorkspaceCode'

export const EnterWorkspaceCode = (props: Props) => (
  <EnterWorkspaceCodeForm key={useOpenings()} {...props} />
)

function EnterWorkspaceCodeForm(props: Props) {
  const {invitation, errorKey, isLoading, canSubmit, onSubmit, onBack, ...step} =
    useEnterWorkspaceCode(props)
  const translate = useTranslate()
  const leaveText = step.isOpenedFromSideMenu ? '' : translate('GENERIC_LOGOUT')

  if (!invitation) {
    return (
      <FormView>
        <LoadingModal loading />
        <FormView.Header leftTitle={leaveText} onBack={onBack} showBottomBorder={false} />
      </FormView>
    )
  }
  const {organizationName = ''} = invitation
  return (
    <StepForm
      title={translate('LOGIN_ACTIVATION_FORM_TITLE', {organizationName})}
      description={translate('LOGIN_ACTIVATION_FORM_DESCRIPTION')}
      leaveText={leaveText}
      onLeave={onBack}
      submitText={translate('GENERIC_NEXT')}
      canSubmit={canSubmit}
      onSubmit={onSubmit}
      isLoading={isLoading}
    >
      <FormView.CodeInput
        autofocus
        placeholder={translate('LOGIN_ACTIVATION_FORM_CODE_INPUT_PLACEHOLDER')}
        value={step.activationCode}
        onChangeText={step.onType}
        onKeyPress={event => submitOnEnterKey(event, onSubmit, canSubmit)}
        editable={!isLoading}
        error={errorKey && translate(errorKey)}
      />
    </StepForm>
  )
}

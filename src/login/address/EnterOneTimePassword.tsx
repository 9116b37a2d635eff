/*
 * Draws the login step where somebody types the code that was sent to them. State and handlers
 * come from useEnterOneTimePassword; the component holds no state of its own and hands them on to
 * StepForm and the code field. While a check runs the field is locked, so the code on screen stays
 * the one that was submitted.
 */
import {FormView} from '@/components/form-view'
import {useTranslate} from '@/core/translate'
import {StepForm} from '@/login/account/StepForm'
import type {ScreenProps} from '@/navigation/types'
import {useEnterOneTimePassword} from './useEnterOneTimePassword'

/** Takes the code that proves the phone number or e-mail address. */
export function EnterOneTimePassword(props: ScreenProps) {
  const {title, code, error, isLoading, ...step} = useEnterOneTimePassword(props)
  const translate = useTranslate()
  const problems = translate('LOGIN_PROBLEMS_LINK')

  // The field gets either the error or the info text, not both, and the same help link goes with
  // either.
  return (
    <StepForm
      title={title}
      onLeave={step.onBack}
      submitText={translate('GENERIC_NEXT')}
      canSubmit={step.canSubmit}
      onSubmit={step.onSubmit}
      isLoading={isLoading}
    >
      <FormView.CodeInput
        placeholder={translate('VERIFICATION_FORM_CODE_INPUT_PLACEHOLDER')}
        value={code}
        onChangeText={step.onChangeCode}
        onKeyPress={step.onKeyPress}
        autofocus
        editable={!isLoading}
        {...(error
          ? {error, errorLinkText: problems, errorLinkAction: step.onProblems}
          : {
              info: translate('VERIFICATION_INFO_TEXT'),
              infoLinkText: problems,
              infoLinkAction: step.onProblems,
            })}
      />
    </StepForm>
  )
}

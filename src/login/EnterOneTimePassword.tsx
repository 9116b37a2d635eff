import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {isWeb} from '@/core/platform'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useEnterOneTimePassword} from './useEnterOneTimePassword'

/** Takes the code that proves the phone number or e-mail address. */
export function EnterOneTimePassword(props: ScreenProps) {
  const {title, code, error, isLoading, canSubmit, ...step} = useEnterOneTimePassword(props)
  const translate = useTranslate()
  const problems = translate('LOGIN_PROBLEMS_LINK')
  const button = (
    <FormView.SubmitButton
      title={translate('GENERIC_NEXT')}
      onSubmit={step.onSubmit}
      disabled={!canSubmit}
    />
  )

  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header onBack={step.onBack} />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>{title}</FormView.Title>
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
        {isWeb && button}
      </FormView.ScrollContent>
      {!isWeb && button}
    </FormView>
  )
}

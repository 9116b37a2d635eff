/*
 * Renders the fields for the names and the email. They are controlled: each shows its value from
 * `details` and hands an edit to `onChange` as a patch with that one field. Submitting from the
 * keyboard runs `onNext`, like the button.
 */
import {FormView} from '@/components/form-view'
import {type TextKey, useTranslate} from '@/core/translate'
import type {StepProps} from './useFillDetails'

/**
 * A code for another part, such as 'profile-image-generic', finds nothing here and leaves the
 * email unmarked.
 */
const emailErrors: Record<string, TextKey> = {
  'email-malformed': 'REPRESENTATIVES_ONBOARDING_EMAIL_ERROR',
  'email-in-use': 'REPRESENTATIVES_ONBOARDING_EMAIL_IN_USE_ERROR',
}

/**
 * The names are marked whenever they are blank, spaces included. The email is marked only by an
 * error code from outside.
 */
export function PersonalDetails({details, error, onChange, onNext}: StepProps) {
  const translate = useTranslate()
  const {firstName, lastName, email} = details
  const emailError = error && emailErrors[error]
  return (
    <>
      <FormView.FloatTextField
        placeholder={translate('REPRESENTATIVES_ONBOARDING_FIRST_NAME_LABEL')}
        value={firstName}
        error={!firstName.trim()}
        autoCapitalize="sentences"
        autoComplete="off"
        onChangeText={text => onChange({firstName: text})}
        onSubmitEditing={onNext}
      />
      <FormView.FloatTextField
        placeholder={translate('REPRESENTATIVES_ONBOARDING_LAST_NAME_LABEL')}
        value={lastName}
        error={!lastName.trim()}
        autoCapitalize="sentences"
        autoComplete="off"
        onChangeText={text => onChange({lastName: text})}
        onSubmitEditing={onNext}
      />
      <FormView.FloatTextField
        placeholder={translate('REPRESENTATIVES_ONBOARDING_EMAIL_LABEL')}
        value={email}
        error={emailError && translate(emailError)}
        inputMode="email"
        onChangeText={text => onChange({email: text})}
        onSubmitEditing={onNext}
      />
    </>
  )
}

import {useState} from 'react'
import type {TextInputKeyPressEvent} from 'react-native'
import {useSelector} from 'react-redux'

import {setName} from '@/backend/session/users'
import {FormView} from '@/components/form-view'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {useTranslate} from '@/core/translate'
import {selectUserInfo} from '@/state/login-state'
import {StepForm} from './StepForm'
import {type AccountStepProps, useAccountStep} from './useAccountStep'

export function SetName(props: AccountStepProps) {
  const translate = useTranslate()
  const user = useSelector(selectUserInfo)
  const {isLoading, errorKey, save, ...step} = useAccountStep(props)
  const [firstName, setFirstName] = useState(user?.firstName ?? '')
  const [lastName, setLastName] = useState(user?.lastName ?? '')

  const canSubmit = !isLoading && !!firstName && !!lastName
  const submit = () =>
    save(
      uuid => setName({uuid, firstName, lastName}),
      () => 'GENERIC_ERROR_TRY_AGAIN',
    )
  const onKeyPress = (event: TextInputKeyPressEvent) => submitOnEnterKey(event, submit, canSubmit)

  return (
    <StepForm
      {...step}
      title={translate('LOGIN_SET_NAME_SCREEN_TITLE')}
      description={translate('LOGIN_SET_NAME_SCREEN_DESCRIPTION')}
      canSubmit={canSubmit}
      onSubmit={submit}
      isLoading={isLoading}
    >
      <FormView.TextInput
        value={firstName}
        label={translate('ADD_NAME_FORM_TEXT_INPUT_FIRST_NAME')}
        autoComplete="given-name"
        autofocus
        editable={!isLoading}
        onChangeText={setFirstName}
        onKeyPress={onKeyPress}
      />
      <FormView.TextInput
        value={lastName}
        label={translate('ADD_NAME_FORM_TEXT_INPUT_LAST_NAME')}
        autoComplete="family-name"
        editable={!isLoading}
        error={errorKey && translate(errorKey)}
        onChangeText={setLastName}
        onKeyPress={onKeyPress}
      />
    </StepForm>
  )
}

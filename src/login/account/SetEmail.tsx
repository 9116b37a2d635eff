import {useState} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {isConflict} from '@/api-clients/refusal'
import {ErrorCodeEnum, setEmail} from '@/backend/session/users'
import {FormView} from '@/components/form-view'
import {submitOnEnterKey} from '@/components/form-view/submit-on-enter-key'
import {useTranslate} from '@/core/translate'
import {selectUserInfo} from '@/state/login-state'
import type {Dispatch} from '@/state/store/store-access'
import {confirmEmail} from './confirm-email'
import {StepForm} from './StepForm'
import {type AccountStepProps, useAccountStep} from './useAccountStep'

const toErrorKey = (error: unknown) => {
  if (isConflict(error)) return 'SET_EMAIL_ERROR_NOT_AVAILABLE'
  const {errorCode} = (error ?? {}) as {errorCode?: ErrorCodeEnum}
  if (errorCode === ErrorCodeEnum.EMAIL_INVALID) return 'SET_EMAIL_NOT_VALID'
  return 'SET_EMAIL_GENERIC_ERROR'
}

export function SetEmail(props: AccountStepProps) {
  const translate = useTranslate()
  const dispatch = useDispatch<Dispatch>()
  const user = useSelector(selectUserInfo)
  const {isLoading, errorKey, save, ...step} = useAccountStep(props)
  const [email, setEmailText] = useState(user?.email ?? '')

  const canSubmit = !isLoading && !!email
  const submit = () => save(uuid => setEmail({uuid, email}), toErrorKey)
  const confirm = () => confirmEmail(email, submit, translate, dispatch)

  return (
    <StepForm
      {...step}
      title={translate('LOGIN_SET_EMAIL_SCREEN_TITLE')}
      description={translate('SET_EMAIL_DESCRIPTION')}
      canSubmit={canSubmit}
      onSubmit={confirm}
      isLoading={isLoading}
    >
      <FormView.TextInput
        value={email}
        placeholder={translate('GENERIC_EMAIL_ADDRESS')}
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        keyboardType="email-address"
        autofocus
        editable={!isLoading}
        error={errorKey && translate(errorKey)}
        onChangeText={setEmailText}
        onKeyPress={event => submitOnEnterKey(event, confirm, canSubmit)}
      />
    </StepForm>
  )
}

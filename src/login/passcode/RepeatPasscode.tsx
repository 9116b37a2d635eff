/*
 * Shows the page where the new PIN is typed a second time. useRepeatPasscode compares it with the
 * first entry, creates it and moves on; this form locks the field and shows the loading modal
 * while that runs.
 */
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {type TextKey, useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useRepeatPasscode} from './useRepeatPasscode'

export function RepeatPasscode(props: ScreenProps) {
  const {flow, passcode, errorKey, isLoading, onChangePasscode, onBack} = useRepeatPasscode(props)
  const translate = useTranslate()
  // The tuple type makes the compiler check both keys against TextKey. The flows 'new-user' and
  // 'create-passcode' share the second pair.
  const [title, description]: [TextKey, TextKey] =
    flow === 'reset-passcode'
      ? ['LOGIN_RESET_PASSCODE_SCREEN_TITLE', 'LOGIN_RESET_CONFIRM_PASSCODE_SCREEN_DESCRIPTION']
      : ['LOGIN_REPEAT_PASSCODE_SCREEN_TITLE', 'LOGIN_REPEAT_PASSCODE_SCREEN_DESCRIPTION']

  return (
    <FormView>
      <LoadingModal loading={isLoading} />
      <FormView.Header onBack={onBack} showBottomBorder={false} />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>{translate(title)}</FormView.Title>
        <FormView.Description>{translate(description)}</FormView.Description>
        <FormView.PasscodeInput
          passcode={passcode}
          setPasscode={onChangePasscode}
          editable={!isLoading}
          error={errorKey && translate(errorKey)}
        />
      </FormView.ScrollContent>
    </FormView>
  )
}

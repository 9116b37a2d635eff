/*
 * Shows the page where a PIN is chosen, with texts that depend on why it is made. The digits and
 * the moves between pages live in useCreatePasscode, and the form just passes them on.
 */
import {FormView} from '@/components/form-view'
import {useTranslate} from '@/core/translate'
import {useOpenings} from '@/login/flow/useOpenings'
import type {ScreenProps} from '@/navigation/types'
import {useCreatePasscode} from './useCreatePasscode'

/**
 * A new value from useOpenings changes the key, so React mounts a new form and the hook's state
 * starts afresh.
 */
export const CreatePasscode = (props: ScreenProps) => (
  <CreatePasscodeForm key={useOpenings()} {...props} />
)

function CreatePasscodeForm(props: ScreenProps) {
  const {flow, passcode, onChangePasscode, onBack} = useCreatePasscode(props)
  const translate = useTranslate()
  // Serves as the prefix of both text keys, so each prefix needs a _SCREEN_TITLE and a
  // _SCREEN_DESCRIPTION.
  const texts = flow === 'reset-passcode' ? 'LOGIN_RESET_PASSCODE' : 'LOGIN_CREATE_PASSCODE'

  return (
    <FormView>
      <FormView.Header
        leftTitle={translate('GENERIC_LOGOUT')}
        onBack={onBack}
        showBottomBorder={false}
      />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>{translate(`${texts}_SCREEN_TITLE`)}</FormView.Title>
        <FormView.Description>{translate(`${texts}_SCREEN_DESCRIPTION`)}</FormView.Description>
        <FormView.PasscodeInput passcode={passcode} setPasscode={onChangePasscode} />
      </FormView.ScrollContent>
    </FormView>
  )
}

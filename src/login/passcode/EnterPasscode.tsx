/*
 * Shows the page where an existing PIN is entered, in one of two forms: an open field, or a locked
 * one with the time at which the block ends. useEnterPasscode owns the state and the requests;
 * this side turns its error code and attempt count into texts. The link for a forgotten PIN stands
 * below both forms, so it can also be used during a block.
 */
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {noOps} from '@/core/async/do-nothing'
import {SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR} from '@/core/settings/system-message-keys'
import {toCalendarPhrase} from '@/core/text/calendar-phrase'
import {type TextKey, useTranslate} from '@/core/translate'
import {useOpenings} from '@/login/flow/useOpenings'
import type {LOGIN_ENTER_PASSCODE} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useEnterPasscode} from './useEnterPasscode'

/**
 * A changed key mounts a new form, which drops the digits, the error and the block held by the
 * hook's state.
 */
export const EnterPasscode = (props: ScreenProps<typeof LOGIN_ENTER_PASSCODE>) => (
  <EnterPasscodeForm key={useOpenings()} {...props} />
)

/**
 * Stands in while no count has been reported, and hides the hint about attempts. A reported 3
 * differs from 5, so the hint appears with 3.
 */
const maxAttempts = 5

/**
 * Codes that are not listed give no text at the field.
 */
const errorTexts: Record<string, TextKey> = {
  INVALID_PASSCODE: 'LOGIN_ENTER_PASSCODE_INVALID_PASSCODE_ERROR',
  EXCEEDED_MAX_PASSCODE_ATTEMPTS: 'LOGIN_ENTER_PASSCODE_BLOCKED_ERROR',
}

function EnterPasscodeForm(props: ScreenProps<typeof LOGIN_ENTER_PASSCODE>) {
  // The default replaces undefined but not 0, so a count of 0 still reaches the texts as 0.
  const {name, error, attemptsLeft = maxAttempts, blockedUntil, ...step} = useEnterPasscode(props)
  const translate = useTranslate()
  const errorKey = error && errorTexts[error]
  // Stays undefined without a known error, and the field then gets no error text.
  const errorText = errorKey && translate(errorKey, {attemptsLeft})

  return (
    <FormView>
      <LoadingModal loading={step.isLoading} />
      <FormView.Header leftTitle={translate('GENERIC_LOGOUT')} onBack={step.onLogout} />
      <Banners
        items={[
          errorBanner(
            SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
            'SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR',
          ),
        ]}
      />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        {blockedUntil ? (
          <>
            <FormView.Title>{translate('LOGIN_ENTER_PASSCODE_BLOCKED_TITLE')}</FormView.Title>
            <FormView.Description>
              {translate('LOGIN_ENTER_PASSCODE_BLOCKED_SUBTITLE', {
                lockedUntilTime: toCalendarPhrase(blockedUntil),
              })}
            </FormView.Description>
            <FormView.PasscodeInput
              passcode=""
              setPasscode={noOps}
              editable={false}
              error={errorText}
            />
          </>
        ) : (
          <>
            <FormView.Title>
              {name
                ? translate('LOGIN_ENTER_PASSCODE_TITLE_WITH_NAME', {name})
                : translate('LOGIN_ENTER_PASSCODE_TITLE')}
            </FormView.Title>
            <FormView.PasscodeInput
              key={step.fieldKey}
              passcode={step.passcode}
              setPasscode={step.onChangePasscode}
              editable={!step.isLoading}
              error={errorText}
              info={
                attemptsLeft === maxAttempts
                  ? undefined
                  : translate('ENTER_PIN_INCORRECT', {attemptsLeft})
              }
            />
          </>
        )}
        <FormView.Link onPress={step.onForgotPasscode}>
          {translate('LOGIN_ENTER_PASSCODE_FORGOT_LABEL')}
        </FormView.Link>
      </FormView.ScrollContent>
    </FormView>
  )
}

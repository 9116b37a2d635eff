/*
 * Draws the first login step, with one field that takes a phone number or an e-mail address. The
 * values and handlers come from useEnterPhoneNumber, and the texts are chosen here. When the hook
 * sets requireConfirmation, a second field appears below the first for typing the number again.
 * The banners show messages that were stored under their keys before somebody landed here again,
 * such as the expired code that useEnterOneTimePassword reports.
 */
import {StyleSheet, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {type Banner, errorBanner} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED,
  SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {StepForm} from '@/login/account/StepForm'
import type {ScreenProps} from '@/navigation/types'
import {useEnterPhoneNumber} from './useEnterPhoneNumber'

/** Why somebody is asked again. */
const banners: Banner[] = [
  errorBanner(
    SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR,
    'SYSTEM_MESSAGE_LOGIN_PASSCODE_GENERAL_ERROR',
  ),
  errorBanner(SYSTEM_MESSAGE_LOGIN_CODE_EXPIRED, 'LOGIN_CODE_EXPIRED_ERROR'),
]

/** Asks who wants to log in, by phone number or by e-mail address. */
export function EnterPhoneNumber(props: ScreenProps) {
  const {inputType, callingCode, isLoading, requireConfirmation, ...step} =
    useEnterPhoneNumber(props)
  const translate = useTranslate()
  // Either sign is enough: switching the keypad to e-mail changes the title at once, before the
  // text has become a valid address.
  const isEmail = inputType === 'email' || step.keypad === 'email'
  // Stays undefined while there is no errorKey, so translate isn't called without a key.
  const error = step.errorKey && translate(step.errorKey)
  // Shared by both number fields, so they show the same calling code, lock together while loading
  // and get the red border together on a mismatch.
  const field = {callingCode, editable: !isLoading, showErrorBorder: step.showErrorBorder}

  // While the number has to be repeated, the first field stays in place but leaves focus, Enter
  // key and error text to the second one. Otherwise both would ask for the focus and show the same
  // error.
  return (
    <StepForm
      title={translate(isEmail ? 'SET_EMAIL_PLACEHOLDER' : 'PHONE_NUMBER_LOGIN_FORM_TITLE')}
      onLeave={step.onBack}
      submitText={translate('GENERIC_NEXT')}
      canSubmit={step.canSubmit}
      onSubmit={step.onSubmit}
      isLoading={isLoading}
      banners={banners}
    >
      <View style={styles.space} />
      <FormView.PhoneNumberInput
        // A new one each time the screen comes to the front: only a new field takes the focus.
        key={step.openings}
        {...field}
        inputType={inputType}
        keypad={step.keypad}
        onChangeKeypad={step.onChangeKeypad}
        country={step.country}
        onChangeCountry={step.onChangeCountry}
        placeholder={translate('PHONE_AUTH_PHONE_NUMBER_TEXT_INPUT_PLACEHOLDER')}
        value={step.phoneNumberOrEmail}
        onChangeText={step.onChangePhoneNumber}
        {...(!requireConfirmation && {
          autofocus: true,
          onKeyPress: step.onKeyPress,
          error,
          errorLinkText: translate('GENERIC_CONTACT_US'),
          errorLinkAction: step.onContactSupport,
        })}
      />
      {requireConfirmation && (
        <FormView.PhoneNumberInput
          {...field}
          inputType="number"
          hideCountryPicker
          placeholder={translate('PHONE_NUMBER_CONFIRMATION_PLACEHOLDER')}
          value={step.repeatedNumber}
          onChangeText={step.onChangeRepeatedNumber}
          autofocus
          onKeyPress={step.onKeyPress}
          error={error}
        />
      )}
    </StepForm>
  )
}

const styles = StyleSheet.create({space: {height: 34}})

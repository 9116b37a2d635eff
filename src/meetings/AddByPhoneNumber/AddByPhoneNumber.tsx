/*
 * Shows the form for a guest's phone number and optional name. The outer component gets the
 * appointment's form from useStep and renders nothing until there is one; the inner one draws the
 * fields. All values and actions come from useAddByPhoneNumber, so the markup holds no rules of
 * its own.
 */
import type {Appointment} from '@/backend/meetings/appointment'
import {Button} from '@/components/controls/Button'
import {FormView} from '@/components/form-view'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {useStep} from '@/components/useStep'
import {SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {type Props, useAddByPhoneNumber} from './useAddByPhoneNumber'

/** Adds somebody to the new appointment whom the workspace doesn't know. */
export function AddByPhoneNumber(props: ScreenProps) {
  // The same appointment form is used by the participant picker, under its own screen name.
  const form = useStep<Appointment>({what: 'appointment', screenName: 'AddByPhoneNumber'})
  // A component of its own, because hooks can't be called conditionally: the state of the fields
  // begins only once the form exists.
  return form && <NewGuest {...props} form={form} />
}

function NewGuest(props: Props) {
  // The button and the header take these three; the rest are the values and handlers of the
  // fields.
  const {submitEnabled, onSubmit, onCancel, ...guest} = useAddByPhoneNumber(props)
  const translate = useTranslate()
  // Until the number is valid, the button is disabled and bears the plain word for adding; after
  // that it names the one patient to be added.
  const add = (
    <Button
      text={translate(
        submitEnabled ? 'SCREEN_ADD_PATIENT_MANUALLY_ONE_PATIENT_BUTTON' : 'GENERIC_ADD',
      )}
      buttonStyle="primary-color"
      size="large"
      wideButton
      disabled={!submitEnabled}
      onPress={onSubmit}
    />
  )

  // The banner answers a press on the button: onSubmit sends its message when the appointment is
  // full, and the screen stays open with what was typed.
  return (
    <FormView>
      <FormView.Header title={translate('ADD_PATIENT_HEADER_TITLE')} onBack={onCancel} />
      <Banners
        items={[
          errorBanner(
            SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED,
            'SYSTEM_MESSAGE_VIDEO_CALL_PARTICIPANTS_LIMIT_REACHED',
          ),
        ]}
      />
      <FormView.ContentWithAction action={add}>
        <FormView.PhoneNumberInput
          inputType="number"
          placeholder={translate('PHONE_AUTH_PHONE_NUMBER_TEXT_INPUT_PLACEHOLDER')}
          autofocus
          country={guest.country}
          callingCode={guest.callingCode}
          value={guest.enteredPhoneNumber}
          onChangeCountry={guest.onChangeCountry}
          onChangeText={guest.onChangePhoneNumber}
        />
        <FormView.TextInput
          label={translate('ADD_BY_PHONE_NUMBER_ADD_NAME_LABEL_OPTIONAL')}
          placeholder={translate('ADD_NAME_FORM_TEXT_INPUT_FIRST_NAME')}
          value={guest.firstName}
          onChangeText={guest.onChangeFirstName}
        />
        <FormView.TextInput
          placeholder={translate('ADD_NAME_FORM_TEXT_INPUT_LAST_NAME')}
          value={guest.lastName}
          onChangeText={guest.onChangeLastName}
        />
      </FormView.ContentWithAction>
    </FormView>
  )
}

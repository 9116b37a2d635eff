/*
 * Lays out the form for adding one patient by phone number, with optional name, tags and, in some
 * cases, a NIN. Values, validity and handlers live in useAddIndividualPhone, and each field passes
 * its changes straight back there. The component adds only the wording and the choice of which
 * fields and errors are visible.
 */
import {Button} from '@/components/controls/Button'
import {FormView} from '@/components/form-view'
import {formatOrganizationName} from '@/core/text/organization-name'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useAddIndividualPhone} from './useAddIndividualPhone'

/** Takes down who is to be invited. The server hears of them when the invitation is sent. */
export function AddIndividualPhone({navigation}: ScreenProps) {
  const translate = useTranslate()
  // The names taken out are used on their own below; everything else stays together as form.
  const {isAddDisabled, onAddButtonPress, onKeyPress, ...form} = useAddIndividualPhone(navigation)
  // Shared by the two name fields. The const assertion keeps 'words' a literal type instead of
  // widening it to string.
  const name = {autoCapitalize: 'words', autoCorrect: false, onKeyPress} as const

  // The button's text follows its state: the general word while disabled, the one for a single
  // patient once it can be pressed. The NIN field exists only when shouldShowNin is set, and its
  // error text only when ninError is. The last name has no label of its own, so the one above the
  // first name serves both. The tag field reports twice, finished tags through onChange and its
  // text through onTextChange, and gets no value back.
  return (
    <FormView>
      <FormView.Header
        title={translate('SCREEN_ADD_PATIENT_MANUALLY_HEADER', {
          workspaceName: formatOrganizationName(form.organization.name, translate),
        })}
        onBack={form.onCloseButtonPress}
      />
      <FormView.ContentWithAction
        action={
          <Button
            text={translate(
              isAddDisabled ? 'GENERIC_ADD' : 'SCREEN_ADD_PATIENT_MANUALLY_ONE_PATIENT_BUTTON',
            )}
            buttonStyle="primary-color"
            size="large"
            wideButton
            disabled={isAddDisabled}
            onPress={onAddButtonPress}
          />
        }
      >
        <FormView.PhoneNumberInput
          inputType="number"
          label={translate('ADD_PATIENT_INPUT_PHONE_NUMBER')}
          placeholder={translate('PHONE_AUTH_PHONE_NUMBER_TEXT_INPUT_PLACEHOLDER')}
          country={form.country}
          onChangeCountry={form.onChangeCountry}
          callingCode={form.callingCode}
          value={form.enteredPhoneNumber}
          onChangeText={form.onChangePhoneNumber}
          onKeyPress={onKeyPress}
          autofocus
        />
        {form.shouldShowNin && (
          <FormView.NumberInput
            label={translate('ADD_PATIENT_NIN_LABEL')}
            placeholder={translate('ADD_PATIENT_NIN_PLACEHOLDER')}
            value={form.ninNumber}
            onChangeText={form.onChangeNin}
            onKeyPress={onKeyPress}
            error={form.ninError ? translate('NIN_FORMAT_ERROR_MESSAGE') : undefined}
          />
        )}
        <FormView.TextInput
          {...name}
          label={translate('ADD_PATIENT_NAME_LABEL_OPTIONAL')}
          placeholder={translate('ADD_NAME_FORM_TEXT_INPUT_FIRST_NAME')}
          value={form.firstName}
          onChangeText={form.onChangeFirstName}
        />
        <FormView.TextInput
          {...name}
          placeholder={translate('ADD_NAME_FORM_TEXT_INPUT_LAST_NAME')}
          value={form.lastName}
          onChangeText={form.onChangeLastName}
        />
        <FormView.InlineTagInput
          label={translate('ADD_PATIENT_TAG_INPUT_TITLE')}
          onChange={form.onChangeTags}
          onTextChange={form.onChangeLastTag}
        />
      </FormView.ContentWithAction>
    </FormView>
  )
}

/*
 * Shows the phone number input as a login field, with an error, and without a country. A small
 * wrapper holds the country and typed text for each field, so the three work independently.
 */
import {type ComponentProps, useState} from 'react'

import {FormView} from '@/components/form-view'
import type {Keypad} from '@/components/form-view/PhoneNumberInput'
import {noOps} from '@/core/async/do-nothing'
import {useTranslate} from '@/core/translate'

type Props = Partial<ComponentProps<typeof FormView.PhoneNumberInput>>

/**
 * Props are spread after the defaults and override them, but value is set last so that typing is
 * not undone; a passed value only seeds the state. In the third field the empty country wins over
 * the state.
 */
const Field = (props: Props) => {
  const [country, setCountry] = useState('Sweden')
  const [number, setNumber] = useState(props.value ?? '')
  // Typing an @ switches the field to email, and deleting it switches back.
  const inputType = number.includes('@') ? 'email' : 'number'
  return (
    <FormView.PhoneNumberInput
      {...{country, inputType}}
      callingCode="+46"
      placeholder="Phone number"
      onChangeCountry={setCountry}
      onChangeText={setNumber}
      {...props}
      value={number}
    />
  )
}

export default function PhoneNumber() {
  const translate = useTranslate()
  // Only the first field is given the keypad and its setter.
  const [keypad, onChangeKeypad] = useState<Keypad>('number')
  return (
    <FormView>
      <FormView.Header onBack={noOps} />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>{translate('PHONE_NUMBER_LOGIN_FORM_TITLE')}</FormView.Title>
        <Field autofocus {...{keypad, onChangeKeypad}} />
        <Field
          hideCountryPicker
          value="70 174 06"
          showErrorBorder
          error="This phone number is not associated with a healthcare provider."
          errorLinkText="Contact Zuvo"
          errorLinkAction={noOps}
        />
        <Field label="Phone number" country="" callingCode="" info="With the country's code." />
        <FormView.SubmitButton title="Next" onSubmit={noOps} />
      </FormView.ScrollContent>
    </FormView>
  )
}

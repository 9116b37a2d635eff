import {type ReactNode, useId} from 'react'
import {StyleSheet} from 'react-native'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {SubmitButton} from '@/components/controls/SubmitButton'
import {DravonelWhite} from '@/core/theme/colors'
import {DateInput} from './DateInput'
import {FloatTextField} from './FloatTextField'
import {FormBackground} from './FormBackground'
import {FormButton} from './FormButton'
import {FormHeader} from './FormHeader'
import {FormTitleId} from './form-title'
import {GenericPicker} from './GenericPicker'
import {InlineTagInput} from './InlineTagField'
import {Input} from './Input'
import {BottomLabel, Link} from './Link'
import {ListInput} from './ListInput'
import {ContentWithAction, ScrollContent} from './layout'
import {PasscodeInput} from './PasscodeInput'
import {PhoneNumberInput} from './PhoneNumberInput'
import {SubmitHeader} from './SubmitHeader'
import {TagInput} from './TagInput'
import {Description, Title} from './Title'
import {CodeInput, NumberInput} from './text-inputs'

interface Props {
  /** Leaves the content where it is when the keyboard opens. */
  notAvoiding?: boolean
  children: ReactNode
}

const FormContainer = ({notAvoiding = false, children}: Props) => (
  <FormTitleId value={useId()}>
    <AboveKeyboard enabled={!notAvoiding} style={styles.form}>
      <FormBackground />
      {children}
    </AboveKeyboard>
  </FormTitleId>
)

/** A form screen; what it is made of hangs on it. */
export const FormView = Object.assign(FormContainer, {
  Header: FormHeader,
  SubmitHeader,
  Title,
  Description,
  ScrollContent,
  ContentWithAction,
  Link,
  BottomLabel,
  Button: FormButton,
  SubmitButton,

  TextInput: Input,
  CodeInput,
  NumberInput,
  FloatTextField,
  PasscodeInput,
  PhoneNumberInput,
  InlineTagInput,
  TagInput,
  DateInput,
  ListInput,
  GenericPicker,
})

const styles = StyleSheet.create({
  form: {flex: 1, backgroundColor: DravonelWhite},
})

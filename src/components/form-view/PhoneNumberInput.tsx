/*
 * Draws one text field that takes a phone number or an e-mail address. The owner holds the text,
 * the kind of content (inputType) and the keys on offer (keypad); the field reports changes and
 * keeps only its focus highlight itself. Content and keypad are separate, so that someone can get
 * letters while the text still counts as a number. The country picker and the calling code need
 * both to say "number".
 */
import AtSign from 'lucide-react-native/icons/at-sign'
import Phone from 'lucide-react-native/icons/phone'
import {useEffect, useId, useRef, useState} from 'react'
import {StyleSheet, Text, TextInput, type TextInputProps, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {isMobileOrTabletWeb, isNative} from '@/core/device/platform'
import {Cerulean, DravonelBlack, MiddleGrey, PlaceholderGrey} from '@/core/theme/colors'
import {FieldText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {CountryPicker} from './CountryPicker'
import {FieldLabel} from './FieldLabel'
import {FieldNotes} from './FieldNotes'
import {fieldSemantics} from './field-semantics'
import {InputStyle} from './InputStyle'

export type Keypad = 'number' | 'email'

interface Props
  extends Pick<TextInputProps, 'onChangeText' | 'onKeyPress' | 'placeholder' | 'editable'> {
  /**
   * Undefined is drawn as "", so that the field stays controlled.
   */
  value?: string
  /** "email" shows the bare field. */
  inputType?: 'number' | 'email'
  /**
   * The owner has to pass back what onChangeKeypad reported, or the switch changes nothing. Left
   * out, it counts as "number".
   */
  keypad?: Keypad
  /** Offers the keypad with letters, where the keypad is part of the screen. */
  onChangeKeypad?: (keypad: Keypad) => void
  country?: string
  onChangeCountry?: (country: string) => void
  callingCode?: string
  /**
   * Hides the picker alone; a calling code still shows before the number.
   */
  hideCountryPicker?: boolean
  label?: string
  autofocus?: boolean
  error?: string
  errorLinkText?: string
  errorLinkAction?: () => void
  info?: string
  /**
   * Marks the line as wrong even when there is no error text.
   */
  showErrorBorder?: boolean
}

/**
 * Decides whether a keypad can be switched at all: with a hardware keyboard the switch would have
 * no effect.
 */
const hasKeypadOnScreen = isNative || isMobileOrTabletWeb

/**
 * Looked up by keypad, not by inputType, so that the keys and the suggestions for filling in
 * change together. The constant types are needed because TextInput accepts only certain words
 * here.
 */
const keypads = {
  number: {keyboardType: 'phone-pad', autoComplete: 'tel', textContentType: 'telephoneNumber'},
  email: {keyboardType: 'email-address', autoComplete: 'email', textContentType: 'emailAddress'},
} as const

/** A phone number with its country, or an e-mail address. */
export function PhoneNumberInput(props: Props) {
  const {inputType, keypad = 'number', onChangeKeypad, callingCode, label, error, info} = props
  const translate = useTranslate()
  const field = useRef<TextInput>(null)
  const notesId = useId()
  const [isFocused, setFocused] = useState(false)
  // This and isEmail are not opposites. Without an inputType and with the number keypad both are
  // false, which gives a field with neither picker nor calling code, under the owner's
  // placeholder.
  const isNumber = inputType === 'number' && keypad === 'number'
  const isEmail = inputType === 'email' || keypad === 'email'
  // The e-mail prompt wins over the owner's placeholder, and it is also the field's name for
  // screen readers when there is no label.
  const placeholder = isEmail ? translate('SET_EMAIL_PLACEHOLDER') : props.placeholder

  // An address keeps its letters when its "@" is deleted for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the text becomes an address
  useEffect(() => {
    // Runs at the first drawing too, so a field that starts with an address asks for letters at
    // once. As the keypad is not watched, a person who then switches back to digits is not
    // overruled.
    if (inputType === 'email' && hasKeypadOnScreen) onChangeKeypad?.('email')
  }, [inputType])

  const onSwitchKeypad = () => {
    // Only tells the owner, whose next render brings the new keypad. The focus is queued after
    // this call, since a focus given before the change would ask for the old keypad.
    onChangeKeypad?.(keypad === 'number' ? 'email' : 'number')
    // Some browsers look at the keypad that a field asks for only when the field gets the focus.
    queueMicrotask(() => field.current?.focus())
  }
  // Shows where a press leads, not what is there: "@" while digits are offered.
  const keypadIcon = keypad === 'number' ? AtSign : Phone

  return (
    <View style={InputStyle.container}>
      <FieldLabel label={label} onPress={() => field.current?.focus()} />
      {isNumber && !props.hideCountryPicker && (
        <CountryPicker country={props.country} onChangeCountry={props.onChangeCountry} />
      )}
      <View
        style={[
          InputStyle.line,
          styles.row,
          isFocused && InputStyle.focused,
          (props.showErrorBorder || !!error) && InputStyle.wrong,
        ]}
      >
        {isNumber && !!callingCode && <Text style={styles.callingCode}>{callingCode}</Text>}
        <TextInput
          {...zuvoTestId('phoneNumberInput')}
          {...fieldSemantics({label: label || placeholder, error, info, notesId})}
          {...keypads[keypad]}
          ref={field}
          value={props.value ?? ''}
          onChangeText={props.onChangeText}
          onKeyPress={props.onKeyPress}
          blurOnSubmit={isNative}
          placeholder={placeholder}
          placeholderTextColor={PlaceholderGrey}
          autoFocus={props.autofocus}
          autoCapitalize="none"
          autoCorrect={false}
          editable={props.editable}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={[InputStyle.text, styles.field]}
        />
        {onChangeKeypad && hasKeypadOnScreen && (
          <Pressable
            aria-label={translate(
              keypad === 'number' ? 'SET_EMAIL_PLACEHOLDER' : 'PHONE_NUMBER_LOGIN_FORM_TITLE',
            )}
            onPress={onSwitchKeypad}
            style={styles.keypadSwitch}
          >
            <Icon of={keypadIcon} size={20} color={Cerulean} />
          </Pressable>
        )}
      </View>
      <FieldNotes {...props} id={notesId} errorTestID="phoneNumberError" />
    </View>
  )
}

/**
 * The field needs minWidth 0 to shrink beside the calling code and the switch, as a browser's
 * input otherwise keeps its own width. The switch is 44 wide around an icon of 20, which leaves 12
 * on either side; the margin of -12 brings the icon's edge to the end of the line.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'stretch', gap: 10, borderBottomColor: MiddleGrey},
  callingCode: {alignSelf: 'center', ...FieldText, color: DravonelBlack},
  field: {flex: 1, minWidth: 0, padding: 0},
  keypadSwitch: {width: 44, marginRight: -12, alignItems: 'center', justifyContent: 'center'},
})

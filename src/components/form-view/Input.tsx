import {useId, useState} from 'react'
import {type StyleProp, TextInput, type TextInputProps, type TextStyle, View} from 'react-native'

import {zuvoTestId} from '@/components/zuvo-test-id'
import {isNative} from '@/core/device/platform'
import {PlaceholderGrey} from '@/core/theme/colors'
import {FieldLabel, type FieldLabelProps} from './FieldLabel'
import {FieldNotes, type FieldNotesProps} from './FieldNotes'
import {fieldSemantics} from './field-semantics'
import {InputStyle as styles} from './InputStyle'
import {useCursorAtEnd} from './useCursorAtEnd'

type PassedOn =
  | 'value'
  | 'onChangeText'
  | 'onKeyPress'
  | 'placeholder'
  | 'placeholderTextColor'
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'keyboardType'
  | 'editable'

export interface InputProps
  extends FieldLabelProps,
    FieldNotesProps,
    Pick<TextInputProps, PassedOn> {
  autofocus?: boolean
  multiline?: boolean
  textInputStyle?: StyleProp<TextStyle>
}

/** The kit's labelled text field. */
export function Input(props: InputProps) {
  const {label, placeholder, error, info, multiline = false} = props
  const field = useCursorAtEnd()
  const notesId = useId()
  const [isFocused, setFocused] = useState(false)

  return (
    <View style={styles.container}>
      <FieldLabel {...props} onPress={() => field.current?.focus()} />
      <TextInput
        {...props}
        {...zuvoTestId('codeInput')}
        {...fieldSemantics({label: label || placeholder, error, info, notesId})}
        ref={field}
        placeholderTextColor={props.placeholderTextColor ?? PlaceholderGrey}
        autoFocus={props.autofocus}
        multiline={multiline}
        // iPhones bring a long text out of the keyboard's way only when the page scrolls, and not the text by itself.
        scrollEnabled={!multiline}
        // Beside a real keyboard one goes on from the field in which Enter was pressed.
        blurOnSubmit={isNative && !multiline}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[
          styles.line,
          styles.text,
          multiline && styles.multiline,
          isFocused && styles.focused,
          !!error && styles.wrong,
          props.editable === false && styles.disabled,
          props.textInputStyle,
        ]}
      />
      <FieldNotes {...props} id={notesId} />
    </View>
  )
}

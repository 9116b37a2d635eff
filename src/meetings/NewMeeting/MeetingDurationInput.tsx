/*
 * Lets people type a length in minutes, with the unit right behind the number. The parent holds
 * the value: a change of the text goes through readDuration to onChange, and the number that comes
 * back as minutes is what the field shows. So 800 typed in ends up as 720 once the parent has
 * taken it over. Only the focus is kept here, for the look of the line.
 */
import {useRef, useState} from 'react'
import {
  type DimensionValue,
  StyleSheet,
  type TextInput,
  useWindowDimensions,
  View,
} from 'react-native'

import {Pressable} from '@/components/controls/Pressable'
import {FieldLabel} from '@/components/form-view/FieldLabel'
import {InputStyle} from '@/components/form-view/InputStyle'
import {ReplacingTextInput} from '@/components/form-view/ReplacingTextInput'
import {SensitiveText} from '@/components/SensitiveText'
import {isNative} from '@/core/device/platform'
import {GraphiteGrey} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {readDuration} from './appointment-time'

interface Props {
  minutes?: number
  onChange: (minutes?: number) => void
}

export function MeetingDurationInput({minutes, onChange}: Props) {
  const translate = useTranslate()
  const field = useRef<TextInput>(null)
  const [isFocused, setFocused] = useState(false)
  const label = translate('NEW_MEETING_DURATION_LABEL')
  const unit = translate('NEW_MEETING_DURATION_UNIT')
  const text = String(minutes ?? '')
  // An empty field counts as one digit, so that the cursor has room. On native, 45 at a font scale
  // of 1.5 gives 2 + 10 * 2 * 1.5 = 32.
  const digits = Math.max(text.length, 1)
  const {fontScale} = useWindowDimensions()
  // Grows with people's own size of letters: 45 minutes must not read as 4.
  const width = isNative
    ? 2 + 10 * digits * fontScale
    : (`calc(${digits}ch + 2px)` as DimensionValue)
  // The input is only as wide as its digits, so a press on the label or elsewhere on the line must
  // lead to it as well.
  const focus = () => field.current?.focus()

  return (
    <View style={InputStyle.container}>
      <FieldLabel label={label} onPress={focus} />
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={focus}
        style={[InputStyle.line, styles.row, isFocused && InputStyle.focused]}
      >
        <ReplacingTextInput
          ref={field}
          aria-label={`${label}, ${unit}`}
          keyboardType="number-pad"
          value={text}
          onChangeText={changed => onChange(readDuration(changed))}
          blurOnSubmit={isNative}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          // The unit follows the number as in a sentence.
          style={[InputStyle.text, styles.number, {width}]}
        />
        <SensitiveText style={[InputStyle.text, styles.unit]}>{unit}</SensitiveText>
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  number: {padding: 0},
  unit: {color: GraphiteGrey},
})

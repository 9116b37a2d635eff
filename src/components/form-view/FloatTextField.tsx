import {useEffect, useId, useRef, useState} from 'react'
import {
  Animated,
  type StyleProp,
  StyleSheet,
  Text,
  type TextInputProps,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native'

import {isMotionReduced} from '@/core/device/reduced-motion'
import {
  Cerulean,
  DravonelBlack,
  GraphiteGrey,
  MiddleGrey,
  PlaceholderGrey,
  RedStrong,
  Transparent,
} from '@/core/theme/colors'
import {NoOutlineInWeb} from '@/core/theme/sizes'
import {FieldText} from '@/core/theme/text'
import {fieldSemantics} from './field-semantics'
import {ReplacingTextInput} from './ReplacingTextInput'

interface Props extends TextInputProps {
  /** True marks the field; a text is also shown under it. */
  error?: boolean | string
  disabled?: boolean
  placeholderStyle?: StyleProp<TextStyle>
}

/** A boxed field whose placeholder moves above the text. */
export function FloatTextField({
  value = '',
  defaultValue,
  placeholder = '',
  error,
  disabled,
  autoFocus = false,
  autoCapitalize = 'none',
  placeholderStyle,
  ...passedOn
}: Props) {
  const errorId = useId()
  const [isFocused, setFocused] = useState(autoFocus)
  const [wasLeft, setLeft] = useState(false)
  const isFilled = value !== ''
  const {fontScale} = useWindowDimensions()
  const raised = useRef(new Animated.Value(isFilled ? 1 : 0)).current

  useEffect(() => {
    Animated.timing(raised, {
      toValue: isFilled ? 1 : 0,
      duration: isMotionReduced() ? 0 : 230,
      useNativeDriver: false,
    }).start()
  }, [raised, isFilled])

  const between = (empty: number, filled: number) =>
    raised.interpolate({inputRange: [0, 1], outputRange: [empty, filled]})

  // Nobody is told off for a field that they haven't got to yet.
  const shownError = wasLeft || value.trim() ? error : undefined
  const errorText = typeof shownError === 'string' ? shownError : ''

  return (
    <View
      style={[
        styles.box,
        !!shownError && styles.wrong,
        isFocused && styles.focused,
        disabled && styles.disabled,
      ]}
    >
      <View style={styles.area}>
        <Animated.View
          aria-hidden
          style={[styles.label, {paddingTop: between(9, 5), opacity: between(0, 1)}]}
        >
          <Text numberOfLines={1} style={[styles.labelText, placeholderStyle]}>
            {isFilled ? placeholder : ''}
          </Text>
        </Animated.View>
        <Animated.View style={[styles.raised, {marginTop: between(0, 14 * fontScale - 4)}]}>
          <ReplacingTextInput
            {...passedOn}
            {...fieldSemantics({label: placeholder, error: errorText, notesId: errorId})}
            aria-invalid={!!shownError}
            value={value}
            defaultValue={defaultValue}
            placeholder={placeholder}
            placeholderTextColor={PlaceholderGrey}
            autoFocus={autoFocus}
            autoCapitalize={autoCapitalize}
            autoCorrect={false}
            editable={!disabled}
            underlineColorAndroid={Transparent}
            onFocus={() => setFocused(true)}
            onBlur={() => {
              setFocused(false)
              setLeft(true)
            }}
            style={styles.field}
          />
        </Animated.View>
      </View>
      <View id={errorId} aria-live="polite">
        {!!errorText && <Text style={styles.errorText}>{errorText}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: MiddleGrey,
  },
  wrong: {borderColor: RedStrong},
  focused: {borderColor: Cerulean, boxShadow: `0 0 0 1px ${Cerulean}`},
  disabled: {opacity: 0.6},
  area: {flexGrow: 1, minHeight: 46},
  /** Above the ground that marks the text. */
  label: {position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1, pointerEvents: 'none'},
  labelText: {fontFamily: 'opensans-regular', fontSize: 12, lineHeight: 14, color: GraphiteGrey},
  raised: {flexGrow: 1},
  field: {flexGrow: 1, padding: 0, ...FieldText, color: DravonelBlack, ...NoOutlineInWeb},
  errorText: {
    paddingBottom: 6,
    fontFamily: 'opensans-semibold',
    fontSize: 12,
    lineHeight: 16,
    color: RedStrong,
  },
})

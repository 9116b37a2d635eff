/*
 * Renders a browser select from a list of items, with a placeholder before them if there is one.
 * The value from the props decides which option shows and in which colour. A change goes back
 * through onValueChange as the item's own value, and the field shows it once the parent passes it
 * in again. The component itself holds no more than the focus, which it needs for the style.
 */
import {type CSSProperties, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {fieldSemantics} from '@/components/form-view/field-semantics'
import {InputStyle} from '@/components/form-view/InputStyle'
import {DravonelBlack, LightGrey2, PlaceholderGrey, Transparent} from '@/core/theme/colors'
import type {SelectPickerProps} from './select-picker-props'

/** The browser's own select, which phones and keyboards know how to open. */
export function SelectPicker<Value extends string | number>({
  items,
  placeholder,
  value,
  onValueChange,
  icon,
  color = DravonelBlack,
  lineColor = LightGrey2,
  label,
  error,
  notesId,
}: SelectPickerProps<Value>) {
  const [isFocused, setFocused] = useState(false)
  // The options are drawn from this same array, so an option's index in the select is its index
  // here, placeholder included.
  const choices = placeholder ? [placeholder, ...items] : items
  // A value that matches no item falls back to the placeholder, which also turns the text grey.
  const chosen = items.find(item => item.value === value) ?? placeholder

  return (
    <View>
      <select
        {...fieldSemantics({label: label || placeholder?.label, error, notesId})}
        value={chosen?.value}
        onChange={event => {
          // The DOM would give the value as a string, so the choice is looked up by position and a
          // number stays a number. With a placeholder and items valued 10 and 20, the last option
          // has index 2 and reports 20.
          const choice = choices[event.target.selectedIndex]
          if (choice) onValueChange?.(choice.value)
        }}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={
          StyleSheet.flatten([
            InputStyle.line,
            InputStyle.text,
            styles.select,
            {color: chosen === placeholder ? PlaceholderGrey : color, borderBottomColor: lineColor},
            isFocused && InputStyle.focused,
            !!error && InputStyle.wrong,
          ]) as CSSProperties
        }
      >
        {choices.map(choice => (
          <option key={choice.value} value={choice.value} style={styles.choice}>
            {choice.label}
          </option>
        ))}
      </select>
      {icon && <View style={styles.icon}>{icon}</View>}
    </View>
  )
}

/**
 * Without the browser's own arrow, the 28 on the right leave room for the icon. That lies over the
 * select and lets presses through, so pressing it opens the list too.
 */
const styles = StyleSheet.create({
  select: {
    width: '100%',
    appearance: 'none',
    cursor: 'pointer',
    paddingLeft: 0,
    paddingRight: 28,
    borderTopWidth: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    borderStyle: 'solid',
    borderRadius: 0,
    backgroundColor: Transparent,
  },
  choice: {color: DravonelBlack},
  icon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: 0,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})

import {type ChangeEvent, type CSSProperties, useRef, useState} from 'react'
import {StyleSheet} from 'react-native'

import {
  DATE_FORMAT_HOURS_MINUTES,
  DATE_FORMAT_UTC,
  DATE_FORMAT_YMD,
  formatDate,
} from '@/core/text/dates'
import {Transparent} from '@/core/theme/colors'
import type {DateTimePickerProps} from './date-picker-props'
import {fieldSemantics} from './field-semantics'
import {InputStyle} from './InputStyle'

/** The one form that a browser's input reads and writes, whatever it shows. */
const inputFormats = {
  date: DATE_FORMAT_YMD,
  time: DATE_FORMAT_HOURS_MINUTES,
  datetime: DATE_FORMAT_UTC,
}

const earliest = {date: '1900', time: '', datetime: '1900'}

export function DateTimePicker({
  date,
  mode,
  format,
  minimumDate,
  onChange,
  label,
  error,
  notesId,
}: DateTimePickerProps) {
  const toInput = (moment: Date) => formatDate(moment, inputFormats[mode])
  const accepted = useRef(toInput(date))
  const [isFocused, setFocused] = useState(false)

  const onDateChanged = ({target: {value}}: ChangeEvent<HTMLInputElement>) => {
    // The keyboard passes the year 0002 on its way to 2027.
    if (!value || value < earliest[mode]) return
    accepted.current = value
    const local = mode === 'time' ? `${formatDate(date, DATE_FORMAT_YMD)}T${value}` : value
    onChange?.(formatDate(local, format))
  }

  return (
    <input
      {...fieldSemantics({label, error, notesId})}
      type={mode === 'datetime' ? 'datetime-local' : mode}
      defaultValue={accepted.current}
      min={minimumDate && toInput(minimumDate)}
      onChange={onDateChanged}
      onFocus={() => setFocused(true)}
      onBlur={({target}) => {
        setFocused(false)
        // What stands in the field is what was reported, also after it was emptied or left half-typed.
        target.value = accepted.current
      }}
      style={
        StyleSheet.flatten([
          InputStyle.line,
          InputStyle.text,
          styles.input,
          isFocused && InputStyle.focused,
          !!error && InputStyle.wrong,
        ]) as CSSProperties
      }
    />
  )
}

const styles = StyleSheet.create({
  input: {
    width: '100%',
    margin: 0,
    padding: 0,
    borderTopWidth: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
    borderStyle: 'solid',
    backgroundColor: Transparent,
    boxSizing: 'border-box',
  },
})

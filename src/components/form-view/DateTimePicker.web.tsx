import {type CSSProperties, type SyntheticEvent, useRef, useState} from 'react'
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

/** Four digits are enough for a year, and the next part gets what is typed after them. */
const latest = {date: '9999-12-31', time: undefined, datetime: '9999-12-31T23:59'}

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
  const toInput = (moment: Date | string) => formatDate(moment, inputFormats[mode])
  const [initial] = useState(() => (Number.isNaN(date.getTime()) ? '' : toInput(date)))
  const reported = useRef<string | undefined>(initial && formatDate(date, format))
  const [isFocused, setFocused] = useState(false)
  const [isWrong, setWrong] = useState(false)
  // A browser that gets another limit empties a date that is half typed.
  const earliest = useRef<string | undefined>(undefined)
  if (!isFocused && reported.current !== undefined) {
    earliest.current = minimumDate && toInput(minimumDate)
  }

  const read = ({value, validity}: HTMLInputElement) => {
    if (!value) return validity.badInput ? undefined : ''
    const moment = mode === 'time' ? `2000-01-01T${value}` : value
    // The keyboard passes the year 0002 on its way to 2027, and a clock change leaves out an hour.
    const isReal = toInput(moment) === value && (mode === 'time' || value >= '1900')
    return isReal ? formatDate(moment, format) : undefined
  }

  const report = ({currentTarget}: SyntheticEvent<HTMLInputElement>) => {
    const text = read(currentTarget)
    if (text === reported.current) return
    reported.current = text
    // A date in the past keeps forms from going on, so the field shows that it is the reason.
    setWrong(text === undefined || currentTarget.validity.rangeUnderflow)
    onChange?.(text)
  }

  return (
    <input
      {...fieldSemantics({label, error, notesId})}
      aria-invalid={!!error || isWrong}
      type={mode === 'datetime' ? 'datetime-local' : mode}
      defaultValue={initial}
      min={earliest.current}
      max={latest[mode]}
      onChange={report}
      // Browsers tell of no change when the rest of a half-typed date goes.
      onKeyUp={report}
      onFocus={() => setFocused(true)}
      onBlur={() => setFocused(false)}
      style={
        StyleSheet.flatten([
          InputStyle.line,
          InputStyle.text,
          styles.input,
          (!!error || isWrong) && InputStyle.wrong,
          isFocused && InputStyle.focused,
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

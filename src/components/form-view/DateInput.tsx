import {useId, useMemo, useRef} from 'react'
import {View} from 'react-native'

import {
  DATE_FORMAT_HOURS_MINUTES,
  DATE_FORMAT_LOCAL,
  DATE_FORMAT_YMD,
  formatDate,
} from '@/core/text/dates'
import {DateTimePicker} from './DateTimePicker'
import type {DateMode, DateTimePickerProps} from './date-picker-props'
import {FieldLabel, type FieldLabelProps} from './FieldLabel'
import {FieldNotes, type FieldNotesProps} from './FieldNotes'
import {InputStyle} from './InputStyle'

interface Props extends FieldLabelProps, FieldNotesProps {
  /** Without it the picker starts at the present moment. */
  value?: Date
  mode: DateMode
  onlyFutureDates?: boolean
  /** Receives the date as text, in the pattern of the mode, or none while the field holds no date. */
  onChangeDate?: DateTimePickerProps['onChange']
}

const formats = {
  date: DATE_FORMAT_YMD,
  time: DATE_FORMAT_HOURS_MINUTES,
  datetime: DATE_FORMAT_LOCAL,
}

export function DateInput(props: Props) {
  const {label, value, mode, onlyFutureDates, onChangeDate, error} = props
  const notesId = useId()
  const moment = value?.getTime()
  // biome-ignore lint/correctness/useExhaustiveDependencies: the present is looked up again with each new value
  const now = useMemo(() => new Date(), [moment])

  // The picker keeps what is typed, also while it is no date. A value from elsewhere begins it anew.
  const text = value && formatDate(value, formats[mode])
  const shown = useRef({text, key: 0})
  if (text && text !== shown.current.text) shown.current = {text, key: shown.current.key + 1}

  return (
    <View style={InputStyle.container}>
      <FieldLabel {...props} />
      <DateTimePicker
        key={shown.current.key}
        {...{label, mode, error, notesId}}
        date={value ?? now}
        format={formats[mode]}
        minimumDate={onlyFutureDates ? now : undefined}
        onChange={next => {
          shown.current.text = next
          onChangeDate?.(next)
        }}
      />
      <FieldNotes {...props} id={notesId} />
    </View>
  )
}

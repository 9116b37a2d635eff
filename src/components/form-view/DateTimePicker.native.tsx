/*
 * Shows a date as a row of text and opens the platform's picker when pressed. On iOS the press
 * shows or hides wheels below the row, and each turn of them is reported. On Android it opens one
 * dialog, or two in a row for a date with a time. Either way the picked date passes through one
 * function, which applies the minimum, updates the row and hands formatted text to the parent.
 */
import NativePicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker'
import CalendarDays from 'lucide-react-native/icons/calendar-days'
import {useEffect, useRef, useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {Icon} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {isIOS} from '@/core/device/platform'
import {formatDate} from '@/core/text/dates'
import {Cerulean, DravonelBlack} from '@/core/theme/colors'
import {ButtonText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import type {DateTimePickerProps} from './date-picker-props'
import {fieldSemantics} from './field-semantics'
import {InputStyle} from './InputStyle'

/** A row that opens the phone's own picker: dialogs on Android, wheels below the row on iOS. */
export function DateTimePicker({
  date: initialDate,
  mode,
  format,
  minimumDate,
  onChange,
  label,
  error,
}: DateTimePickerProps) {
  const translate = useTranslate()
  // The prop counts only at mounting. To show another date from outside, the parent must change
  // the key, as DateInput does.
  const [date, setDate] = useState(initialDate)
  // Only iOS changes this. On Android it stays false, as the dialogs open and close by themselves.
  const [isOpen, setOpen] = useState(false)

  // A dialog stays open for a while, and its answer belongs to the handler of that later moment.
  const newestOnChange = useRef(onChange)
  // Without a list of dependencies it runs after each render, so the ref holds the handler of the
  // latest one.
  useEffect(() => {
    newestOnChange.current = onChange
  })

  // With a minimum of 14:30 today, picking 09:00 today gives 14:30.
  const report = (picked: Date) => {
    // Android's clock knows no minimum.
    const next = minimumDate && picked < minimumDate ? minimumDate : picked
    // The row takes the corrected date, so that it shows the same moment as the parent receives.
    setDate(next)
    newestOnChange.current?.(formatDate(next, format))
  }

  // Android has no single dialog for date and time, so each call asks for one of them.
  const openDialog = (step: 'date' | 'time', value: Date, onValueChange: (picked: Date) => void) =>
    DateTimePickerAndroid.open({
      mode: step,
      display: 'spinner',
      value,
      minimumDate,
      onValueChange: (_, picked) => onValueChange(picked),
    })

  const openDialogs = () => {
    if (mode !== 'datetime') return openDialog(mode, date, report)
    // The picked day becomes the starting value of the clock, so the second answer holds both
    // parts. Only that one goes to report: a day picked without a time changes nothing.
    openDialog('date', date, day => openDialog('time', day, report))
  }

  return (
    <View>
      <Pressable
        {...fieldSemantics({label, error})}
        aria-expanded={isOpen}
        accessibilityValue={{text: formatDate(date, format)}}
        onPress={() => (isIOS ? setOpen(!isOpen) : openDialogs())}
        style={[InputStyle.line, styles.row, !!error && InputStyle.wrong]}
      >
        <Text style={[InputStyle.text, styles.text]}>{formatDate(date, format)}</Text>
        {isOpen ? (
          <Text style={styles.done}>{translate('OK')}</Text>
        ) : (
          <Icon of={CalendarDays} size={20} />
        )}
      </Pressable>
      {isOpen && (
        <NativePicker
          mode={mode}
          display="spinner"
          value={date}
          minimumDate={minimumDate}
          textColor={DravonelBlack}
          onValueChange={(_, picked) => report(picked)}
        />
      )}
    </View>
  )
}

/**
 * The text takes the free width and pushes the icon, or the word that closes the wheels, to the
 * end of the row.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8},
  text: {flex: 1},
  done: {...ButtonText, color: Cerulean},
})

/*
 * Shows the seven weekdays as labelled checkboxes in three columns. The picked days belong to the
 * parent: each tick or untick builds a new list from them and hands it to onChange.
 */
import {StyleSheet, View} from 'react-native'

import {Checkbox} from '@/components/controls/Checkbox'
import {useTranslate} from '@/core/translate'
import {DayOfWeek} from './day-of-week'
import {Question} from './Question'

const labels = {
  [DayOfWeek.Monday]: 'CALENDAR_SETTINGS_WEEKDAY_MON_LABEL',
  [DayOfWeek.Tuesday]: 'CALENDAR_SETTINGS_WEEKDAY_TUE_LABEL',
  [DayOfWeek.Wednesday]: 'CALENDAR_SETTINGS_WEEKDAY_WED_LABEL',
  [DayOfWeek.Thursday]: 'CALENDAR_SETTINGS_WEEKDAY_THU_LABEL',
  [DayOfWeek.Friday]: 'CALENDAR_SETTINGS_WEEKDAY_FRI_LABEL',
  [DayOfWeek.Saturday]: 'CALENDAR_SETTINGS_WEEKDAY_SAT_LABEL',
  [DayOfWeek.Sunday]: 'CALENDAR_SETTINGS_WEEKDAY_SUN_LABEL',
} as const

/**
 * Only the layout depends on this grouping. The first day of a column serves as its React key, so
 * no column may be empty or begin with the same day as another.
 */
const columns = [
  [DayOfWeek.Monday, DayOfWeek.Tuesday, DayOfWeek.Wednesday],
  [DayOfWeek.Thursday, DayOfWeek.Friday],
  [DayOfWeek.Saturday, DayOfWeek.Sunday],
]

interface Props {
  pickedDays: DayOfWeek[]
  onChange: (pickedDays: DayOfWeek[]) => void
}

export function WeekdayPicker({pickedDays, onChange}: Props) {
  const translate = useTranslate()

  // Removing the day first means that it can't be listed twice. Sorting by number restores the
  // order of the week: with [0, 2] picked, ticking 1 gives [0, 2, 1] and then [0, 1, 2]. Both
  // filter and spread make new arrays, so the parent's list isn't changed in place.
  const onCheckboxChange = (day: DayOfWeek) => (checked: boolean) => {
    const others = pickedDays.filter(picked => picked !== day)
    onChange(checked ? [...others, day].sort((a, b) => a - b) : others)
  }

  return (
    <Question text={translate('CALENDAR_SETTINGS_WEEKDAY_PICKER_LABEL')}>
      <View style={styles.columns}>
        {columns.map(days => (
          <View key={days[0]} style={styles.column}>
            {days.map(day => (
              <Checkbox
                key={day}
                checked={pickedDays.includes(day)}
                label={translate(labels[day])}
                onChange={onCheckboxChange(day)}
              />
            ))}
          </View>
        ))}
      </View>
    </Question>
  )
}

const styles = StyleSheet.create({
  columns: {flexDirection: 'row', maxWidth: 500},
  column: {flex: 1},
})

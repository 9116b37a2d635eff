/*
 * Shows the controls for booking: an optional switch, the weekdays and the time range. It holds no
 * settings itself: the values come from the calendar prop, and each change goes back through the
 * callback beside it. Until calendar.isLoaded is true it renders nothing.
 */
import {StyleSheet, View} from 'react-native'

import {Switch} from '@/components/controls/Switch'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, LightGrey2} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {TimeRange} from './TimeRange'
import type {useCalendarSettingsControls} from './useCalendarSettingsControls'
import {WeekdayPicker} from './WeekdayPicker'

/**
 * Picking from the hook's return type keeps the two in step: renaming a field there becomes a type
 * error here.
 */
interface Props {
  calendar: Pick<
    ReturnType<typeof useCalendarSettingsControls>,
    | 'isLoaded'
    | 'bookingEnabled'
    | 'onBookingEnabledChange'
    | 'pickedDays'
    | 'onWeekdayPickerChange'
    | 'startHour'
    | 'endHour'
    | 'onTimeRangeChange'
  >
  /**
   * False leaves out the switch and its divider only; weekdays and hours stay, and bookingEnabled
   * is then not shown.
   */
  withSwitch?: boolean
}

/** On which days and at what hours patients can book. */
export function BookingHours({calendar, withSwitch = true}: Props) {
  const translate = useTranslate()
  // Used twice, as the visible text and as the switch's own label, so that both say the same.
  const bookingLabel = translate('CALENDAR_SETTINGS_ENABLE_BOOKING_LABEL')
  // What somebody changed before would be lost.
  if (!calendar.isLoaded) return null

  return (
    <View style={styles.controls}>
      {withSwitch && (
        <View style={styles.booking}>
          <SensitiveText style={styles.label}>{bookingLabel}</SensitiveText>
          <Switch
            label={bookingLabel}
            value={calendar.bookingEnabled}
            onValueChange={calendar.onBookingEnabledChange}
          />
        </View>
      )}
      <WeekdayPicker pickedDays={calendar.pickedDays} onChange={calendar.onWeekdayPickerChange} />
      <TimeRange
        startHour={calendar.startHour}
        endHour={calendar.endHour}
        onChange={calendar.onTimeRangeChange}
      />
    </View>
  )
}

/**
 * The label may shrink and wrap, so a long translation doesn't push the switch out of the row.
 */
const styles = StyleSheet.create({
  controls: {gap: 32},
  booking: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  label: {flexShrink: 1, ...BodyText, color: DravonelBlack},
})

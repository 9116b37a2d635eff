import {StyleSheet, View} from 'react-native'

import {TimeRange, WeekdayPicker} from '@/components/calendar-settings'
import {Switch} from '@/components/controls/Switch'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {SensitiveText} from '@/components/SensitiveText'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
} from '@/core/settings/system-message-keys'
import {Black, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useCalendarSettings} from './useCalendarSettings'

/** When patients can book the professional on the clinic's page. */
export function CalendarSettings(props: ScreenProps) {
  const calendar = useCalendarSettings(props)
  const translate = useTranslate()
  const bookingLabel = translate('CALENDAR_SETTINGS_ENABLE_BOOKING_LABEL')

  return (
    <FormView>
      <LoadingModal loading={calendar.loading} />
      <FormView.SubmitHeader
        title={translate('CALENDAR_SETTINGS_TITLE')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={calendar.onCancel}
        submitTitle={translate('GENERIC_SAVE')}
        submitDisabled={!calendar.saveEnabled}
        onSubmit={calendar.onSave}
      />
      <SystemMessage
        error
        messageKey={SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR}
        message={translate('CALENDAR_SETTINGS_SAVE_ERROR')}
      />
      <SystemMessage
        error
        messageKey={SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR}
        message={translate('CALENDAR_SETTINGS_LOAD_ERROR')}
      />
      <FormView.ScrollContent>
        <View style={styles.controls}>
          <View style={styles.booking}>
            <SensitiveText style={styles.label}>{bookingLabel}</SensitiveText>
            <Switch
              label={bookingLabel}
              value={calendar.bookingEnabled}
              onValueChange={calendar.onBookingEnabledChange}
            />
          </View>
          <WeekdayPicker
            pickedDays={calendar.pickedDays}
            onChange={calendar.onWeekdayPickerChange}
          />
          <TimeRange
            startHour={calendar.startHour}
            endHour={calendar.endHour}
            onChange={calendar.onTimeRangeChange}
          />
        </View>
      </FormView.ScrollContent>
    </FormView>
  )
}

const styles = StyleSheet.create({
  controls: {gap: 32, marginHorizontal: SideMargin, marginTop: 24},
  booking: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
  },
  label: {
    flexShrink: 1,
    fontFamily: 'opensans-regular',
    fontSize: 17,
    lineHeight: 24,
    color: Black,
  },
})

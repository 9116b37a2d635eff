import {StyleSheet, View} from 'react-native'

import {TimeRange, WeekdayPicker} from '@/components/calendar-settings'
import {Switch} from '@/components/controls/Switch'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
} from '@/core/settings/system-message-keys'
import {Black, Cerulean, LightGrey2} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {StepBar} from '@/home/clinic-page/StepBar'
import type {ScreenProps} from '@/navigation/types'
import {useOnboardingStepCalendarSettings} from './useOnboardingStepCalendarSettings'

/** When patients can book on the clinic's page. */
export function OnboardingStepCalendarSettings(props: ScreenProps) {
  const calendar = useOnboardingStepCalendarSettings(props)
  const translate = useTranslate()
  const bookingLabel = translate('CALENDAR_SETTINGS_ENABLE_BOOKING_LABEL')
  const bar = (
    <StepBar title={translate('GENERIC_NEXT')} onSubmit={calendar.handleNext}>
      {calendar.insideOnboardingFlow && (
        <Touchable onPress={calendar.handleSetupLater} style={styles.later}>
          <SensitiveText style={styles.laterText}>
            {translate('ONBOARDING_STEP_CALENDAR_SETTINGS_SETUP_LATER_LINK')}
          </SensitiveText>
        </Touchable>
      )}
    </StepBar>
  )

  return (
    <FormView>
      <LoadingModal loading={calendar.loading} />
      <FormView.Header
        title={translate('ONBOARDING_STEP_CALENDAR_SETTINGS_TITLE')}
        onBack={calendar.handleBack}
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
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <View style={styles.controls}>
          {!calendar.insideOnboardingFlow && (
            <View style={styles.booking}>
              <SensitiveText style={styles.label}>{bookingLabel}</SensitiveText>
              <Switch
                label={bookingLabel}
                value={calendar.bookingEnabled}
                onValueChange={calendar.onBookingEnabledChange}
              />
            </View>
          )}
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
        {isWeb && bar}
      </FormView.ScrollContent>
      {!isWeb && bar}
    </FormView>
  )
}

const styles = StyleSheet.create({
  controls: {
    gap: 32,
    marginHorizontal: SideMargin,
    marginTop: isWeb && !isMobileWeb ? 64 : 24,
    marginBottom: 24,
  },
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
  later: {minHeight: 44, justifyContent: 'center', paddingHorizontal: 8},
  laterText: {
    fontFamily: 'opensans-regular',
    fontSize: 17,
    lineHeight: 24,
    textAlign: 'center',
    color: Cerulean,
  },
})

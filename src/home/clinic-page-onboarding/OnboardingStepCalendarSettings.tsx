/*
 * Lets a clinic set its booking hours, either as a step of the onboarding or by itself. The state
 * and the handlers come from one hook, and this component only lays them out. Within the
 * onboarding there is a link to put the step off; outside it, BookingHours has a switch instead.
 */
import {StyleSheet, View} from 'react-native'

import {BookingHours, CalendarBanners} from '@/components/calendar-settings'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileWeb, isWeb} from '@/core/device/platform'
import {Cerulean} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {StepBar} from '@/home/clinic-page/StepBar'
import type {ScreenProps} from '@/navigation/types'
import {useOnboardingStepCalendarSettings} from './useOnboardingStepCalendarSettings'

/** When patients can book on the clinic's page. */
export function OnboardingStepCalendarSettings(props: ScreenProps) {
  // The whole object also goes to BookingHours, so the form and the button below work on the same
  // state.
  const calendar = useOnboardingStepCalendarSettings(props)
  const translate = useTranslate()
  // Built once and placed below in one of two spots: on the web at the end of the scrolled
  // content, elsewhere beneath it, where it stays in view. The two conditions must remain
  // opposites, or the bar would show twice or not at all.
  const bar = (
    <StepBar
      title={translate('GENERIC_NEXT')}
      disabled={!calendar.canGoOn}
      onSubmit={calendar.handleNext}
    >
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
      <CalendarBanners />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <View style={styles.controls}>
          <BookingHours calendar={calendar} withSwitch={!calendar.insideOnboardingFlow} />
        </View>
        {isWeb && bar}
      </FormView.ScrollContent>
      {!isWeb && bar}
    </FormView>
  )
}

/**
 * The wide margin of 64 is for the web on larger devices; mobile browsers and the apps have 24.
 */
const styles = StyleSheet.create({
  controls: {
    marginHorizontal: SideMargin,
    marginTop: isWeb && !isMobileWeb ? 64 : 24,
    marginBottom: 24,
  },
  later: {minHeight: 44, justifyContent: 'center', paddingHorizontal: 8},
  laterText: {...BodyText, textAlign: 'center', color: Cerulean},
})

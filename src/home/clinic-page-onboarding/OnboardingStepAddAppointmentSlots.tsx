/*
 * Fills the shared invitation screen with the picture and texts for appointment slots. The button
 * leads on to the calendar settings, the arrow goes back.
 */
import appointmentSlots from '@/_assets/images/appointment-slots.svg'
import {
  isInsideOnboardingFlow,
  onboardingParameter,
} from '@/home/clinic-page/inside-onboarding-flow'
import {safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {OnboardingStepFinal} from './OnboardingStepFinal'

/** Invites to let patients book on the clinic's page. */
export function OnboardingStepAddAppointmentSlots({navigation, route}: ScreenProps) {
  // Hands on whether this screen was itself opened within the onboarding. The calendar settings
  // depend on it: there it decides between a link to do this later and a switch for the booking.
  const goToAddAppointmentSlots = () =>
    navigation.navigate(
      REPRESENTATIVES_ONBOARDING_STEP_CALENDAR_SETTINGS,
      onboardingParameter(isInsideOnboardingFlow(route)),
    )

  return (
    <OnboardingStepFinal
      illustration={{type: 'image', source: appointmentSlots}}
      textKey="ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS_MESSAGE"
      buttonTitleKey="ONBOARDING_STEP_ADD_APPOINTMENT_SLOTS_BUTTON_LABEL"
      theme="light"
      handleFinalAction={goToAddAppointmentSlots}
      goBack={() => safelyGoBack(navigation)}
    />
  )
}

/*
 * Fills the shared invitation screen with the animation and texts for a clinic's page. Its button
 * opens the page's editor, and cancelling leads to the Home tab.
 */
import {onboardingParameter} from '@/home/clinic-page/inside-onboarding-flow'
import {resetNavigationToHome} from '@/navigation/navigation'
import {
  REPRESENTATIVES_CLINIC_PAGE,
  REPRESENTATIVES_CLINIC_PAGE_EDIT,
} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {OnboardingStepFinal} from './OnboardingStepFinal'

/** The first step of a clinic that has no public page yet. */
export function OnboardingStepCreatePage({navigation}: ScreenProps) {
  // The editor sits inside another navigator, hence the nested screen and params. The parameter is
  // always true here, as this step belongs to the onboarding by itself and has no route to ask.
  const goToEditClinicPage = () =>
    navigation.navigate(REPRESENTATIVES_CLINIC_PAGE, {
      screen: REPRESENTATIVES_CLINIC_PAGE_EDIT,
      params: onboardingParameter(true),
    })

  return (
    <OnboardingStepFinal
      illustration={{type: 'lottieAnimation', handle: 'onboarding-clinic-page'}}
      textKey="MEETINGS_ONBOARDING_STEP_CREATE_PAGE_MESSAGE"
      buttonTitleKey="MEETINGS_ONBOARDING_STEP_CREATE_PAGE_BUTTON_LABEL"
      theme="pink"
      withCancel
      handleFinalAction={goToEditClinicPage}
      goBack={() => resetNavigationToHome(navigation, 'ORGANIZATION_REPRESENTATIVE')}
    />
  )
}

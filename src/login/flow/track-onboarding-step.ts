/*
 * Sends an onboarding event with the funnel's id from the local settings; id and step win over
 * properties of the same name.
 */
import {trackRepresentativeOnboardingEvent} from '@/backend/analytics/trackers'
import {selectAppLocalSettings} from '@/state/local-settings'
import {currentState} from '@/state/store/store-access'

export const trackOnboardingStep = (
  OnboardingStep: string,
  properties?: Record<string, string | undefined>,
) => {
  const settings = selectAppLocalSettings(currentState())
  const FunnelId = settings['onboarding-funnel-id'] ?? ''
  trackRepresentativeOnboardingEvent({...properties, FunnelId, OnboardingStep})
}

/*
 * Sends an onboarding step to the analytics, together with the funnel id from the local settings.
 */
import {trackRepresentativeOnboardingEvent} from '@/backend/trackers'
import {assertNonNull} from '@/core/assert'
import {selectAppLocalSettings} from '@/state/local-settings'
import {getState} from '@/state/store-access'

export const trackOnboardingStep = (
  OnboardingStep: string,
  properties?: Record<string, string | undefined>,
) => {
  const settings = selectAppLocalSettings(assertNonNull(getState()))
  const FunnelId = settings['onboarding-funnel-id'] ?? ''
  // The two own fields follow the spread, so properties can't overwrite them.
  trackRepresentativeOnboardingEvent({...properties, FunnelId, OnboardingStep})
}

import {isFeatureEnabled} from '@/core/settings/country-features'
import {selectUserLocalSettings} from '@/state/local-settings'
import {selectOrganization} from '@/state/organization'
import {currentState} from '@/state/store/store-access'
import {REPRESENTATIVE_MEETINGS_BANNER, REPRESENTATIVE_MEETINGS_NEW} from './route-names'
import type {NavigateOnly} from './types'

/** Opens the first screen of a new appointment: in some countries a film introduces the first one. */
export const startMeetingCreation = async (navigation: NavigateOnly) => {
  const state = currentState()
  const {countryCode} = selectOrganization(state)
  const hasSeenFilm = selectUserLocalSettings(state)['meetings-onboarding-completed']
  if (isFeatureEnabled('meetingsOnboarding', countryCode) && !hasSeenFilm) {
    navigation.navigate(REPRESENTATIVE_MEETINGS_BANNER)
  } else {
    navigation.navigate(REPRESENTATIVE_MEETINGS_NEW)
  }
}

import {isFeatureEnabled} from '@/core/settings/country-features'
import {selectUserLocalSettings} from '@/state/local-settings'
import {selectOrganization} from '@/state/organization'
import {currentState} from '@/state/store/store-access'
import {REPRESENTATIVE_MEETINGS_BANNER, REPRESENTATIVE_MEETINGS_NEW} from './route-names'
import type {WithPatient} from './screens'
import type {NavigateOnly} from './types'

/** Opens the first screen of a new appointment: in some countries a film introduces the first one. */
export const startMeetingCreation = (navigation: NavigateOnly, patient?: WithPatient) => {
  const state = currentState()
  const {countryCode} = selectOrganization(state)
  const hasSeenFilm = selectUserLocalSettings(state)['meetings-onboarding-completed']
  const needsFilm = isFeatureEnabled('meetingsOnboarding', countryCode) && !hasSeenFilm
  navigation.navigate(
    needsFilm ? REPRESENTATIVE_MEETINGS_BANNER : REPRESENTATIVE_MEETINGS_NEW,
    patient,
  )
}

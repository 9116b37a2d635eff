/*
 * Prepares the preview of a clinic page: the address to show, whether it is still loading, and
 * where to go afterwards. The address is built from the organization's public id, with `preview`
 * as its query. Leaving with "done" depends on the route: the onboarding flow goes on to sharing
 * and passes its parameter along, while anybody else lands on the home tab.
 */
import {useState} from 'react'
import {useSelector} from 'react-redux'

import {isNative} from '@/core/device/platform'
import {digitalClinicHostUrl} from '@/core/settings/environment'
import {useTranslate} from '@/core/translate'
import {routeToTab, safelyGoBack} from '@/navigation/navigation'
import {REPRESENTATIVES_CLINIC_PAGE_SHARE, REPRESENTATIVES_HOME_TAB} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {selectOrganization} from '@/state/organization'
import {countSteps} from './count-steps'
import {isInsideOnboardingFlow, onboardingParameter} from './inside-onboarding-flow'

export const usePreview = ({navigation, route}: ScreenProps) => {
  const translate = useTranslate()
  const organization = useSelector(selectOrganization)
  // A browser shows the page as it comes in.
  const [isLoading, setLoading] = useState(isNative)

  const handleDone = () => {
    if (isInsideOnboardingFlow(route)) {
      navigation.navigate(REPRESENTATIVES_CLINIC_PAGE_SHARE, onboardingParameter(true))
    } else {
      // `routeToTab` gives the arguments for `navigate` as a list, hence the spread.
      navigation.navigate(...routeToTab(REPRESENTATIVES_HOME_TAB))
    }
  }

  return {
    translate,
    previewUrl: `${digitalClinicHostUrl()}/${organization.publicId}?preview`,
    isLoading,
    totalSteps: countSteps(organization),
    // Where loading starts as true, it stays so until the web view reports back.
    handleWebViewLoaded: () => setLoading(false),
    handleGoBack: () => safelyGoBack(navigation),
    handleDone,
  }
}

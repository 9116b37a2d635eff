/*
 * Gathers from the store what the Home tab shows and boils it down to a few flags and an ordered
 * list of sections. The layout has three states: had, missing, or neither, which means it is still
 * awaited. Where it is missing, a small layout with just the first steps stands in. The progress
 * of those steps comes from useGettingStarted and changes the list as well.
 */
import {useEffect} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import {
  loadAboutWorkspaceCards,
  loadHomeTabConfig,
  loadMyWorkspaceCards,
} from '@/backend/home/home-tab'
import {setLocalSetting} from '@/backend/session/local-settings'
import {ignoreError} from '@/core/async/do-nothing'
import {isFeatureEnabled} from '@/core/settings/country-features'
import {formatOrganizationName} from '@/core/text/organization-name'
import {useTranslate} from '@/core/translate'
import {selectHomeTabConfig, selectIsHomeTabConfigMissing} from '@/state/home-tab'
import {selectRoleIndependentUserUuid} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import type {Dispatch} from '@/state/store/store-access'
import {orderSections} from './order-sections'
import {useGettingStarted} from './useGettingStarted'

export const useHomeTab = () => {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const organization = useSelector(selectOrganization)
  const layout = useSelector(selectHomeTabConfig)
  const isLayoutMissing = useSelector(selectIsHomeTabConfigMissing)
  const userId = useSelector(selectRoleIndependentUserUuid)
  const {isGettingStartedComplete} = useGettingStarted()
  // Without a workspace the id becomes empty, which isLoading below takes as a sign to wait.
  const {id = '', countryCode, digitalClinicEditable, initialEditionPending} = organization

  // The tab's icon has a badge until then.
  useEffect(() => {
    // The setting is kept per user, so nothing is written before the user is known. The effect
    // runs again once the country is, since the feature depends on it.
    if (userId && isFeatureEnabled('showUnreadForHome', countryCode)) {
      setLocalSetting(userId, 'home-tab-br-visited', true).catch(ignoreError)
    }
  }, [userId, countryCode])

  // The three loads do not wait for each other, and allSettled lets the others finish when one
  // fails. Nothing is returned: the outcome is read from the store. It runs only when called, as
  // by the offer to try again.
  const loadLayout = async () => {
    await Promise.allSettled([
      loadHomeTabConfig(dispatch),
      loadMyWorkspaceCards(dispatch, id),
      loadAboutWorkspaceCards(dispatch, id),
    ])
  }

  // The first steps need nothing from the content service.
  const layoutWithoutService = isLayoutMissing && {
    getStarted: {title: translate('HOME_TAB_SECTION_GET_STARTED'), enabled: true},
  }
  return {
    title: formatOrganizationName(organization.name, translate),
    organization,
    /** While another workspace is being opened there is none. The layout may come later still. */
    isLoading: !id || !(layout || isLayoutMissing),
    shouldShowClinic: Boolean(digitalClinicEditable && !initialEditionPending),
    shownSections: orderSections(layout || layoutWithoutService || {}, isGettingStartedComplete),
    isLayoutMissing,
    loadLayout,
  }
}

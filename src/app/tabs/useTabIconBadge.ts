/*
 * Turns a tab's badge kind into the number to show. The counting works on a snapshot of the store
 * and, for the home mark, on a local setting, so it is asynchronous; the hook starts it in an
 * effect and keeps the result in state. A change to the profile or the visited setting alone shows
 * only with the next recount.
 */
import {useEffect, useState} from 'react'
import {useSelector, useStore} from 'react-redux'
import {getSettingsCount} from '@/app/get-settings-count'
import {getLocalSetting} from '@/backend/session/local-settings'
import {isFeatureEnabled} from '@/core/settings/country-features'
import {selectRoleIndependentUserUuid, selectUserInfo} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'
import {selectCurrentOrganizationUnread} from '@/state/organization-unread-count'
import type {RootState} from '@/state/store/root-reducer'

/** What a tab counts: unread messages, missing parts of the profile, or its own news until it has been visited. */
export type TabBadge = 'unreadMessages' | 'userIdentification' | 'homeTabVisitedNotification'

const selectShowUnreadForHome = (state: RootState) =>
  isFeatureEnabled('showUnreadForHome', selectOrganization(state).countryCode)

const count = async (badge: TabBadge | undefined, state: RootState) => {
  if (badge === 'unreadMessages') return selectCurrentOrganizationUnread(state).total
  if (badge === 'userIdentification') return getSettingsCount(selectUserInfo(state))
  // What gets here is the home mark or no badge. The mark needs a user and the country's feature,
  // and is 1 until a visit is stored.
  const user = selectRoleIndependentUserUuid(state)
  if (!badge || !user || !selectShowUnreadForHome(state)) return 0
  return (await getLocalSetting(user, 'home-tab-br-visited')) ? 0 : 1
}

export const useTabIconBadge = (badge?: TabBadge) => {
  const store = useStore<RootState>()
  const unread = useSelector(selectCurrentOrganizationUnread)
  const showUnreadForHome = useSelector(selectShowUnreadForHome)
  const [shown, setShown] = useState(0)

  // biome-ignore lint/correctness/useExhaustiveDependencies: all badges are counted anew with the unread messages, and only then
  useEffect(() => {
    // A count that waits for the local setting may finish after a newer one, so a result from an
    // effect already cleaned up is dropped.
    let isLatest = true
    count(badge, store.getState()).then(counted => {
      if (isLatest) setShown(counted)
    })
    return () => {
      isLatest = false
    }
  }, [badge, store, unread, showUnreadForHome])

  return shown
}

/*
 * Checks the hook's counts against a configured store and the local settings. One store serves all
 * tests, so it is reset and filled again before each, while the visited setting is written by each
 * test itself before the hook is rendered. Results are awaited, because the hook counts
 * asynchronously.
 */
import {act, renderHook, waitFor} from '@testing-library/react'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'

import {setLocalSetting} from '@/backend/session/local-settings'
import {updateOrganization, updateSession, updateUserInfo} from '@/state/login-state'
import {organizationSuccess} from '@/state/organization'
import {updateOrganizationUnreadMap} from '@/state/organization-unread-count'
import {resetApp} from '@/state/store/root-reducer'
import {configureStore} from '@/state/store/store'
import {type TabBadge, useTabIconBadge} from './useTabIconBadge'

const store = configureStore()
const wrapper = ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>

/**
 * The key has to be the uuid of the organization that beforeEach opens, or the hook wouldn't find
 * the total.
 */
const setUnread = (total: number) =>
  store.dispatch(updateOrganizationUnreadMap({here: {total, messages: total, requests: 0}}))

beforeEach(() => {
  store.dispatch(resetApp())
  store.dispatch(updateSession({userUuid: 'ann'}))
  store.dispatch(updateOrganization({uuid: 'here'}))
  // Has no e-mail address, which is the one missing part that the userIdentification row counts.
  store.dispatch(updateUserInfo({lastName: 'Berg'}))
  setUnread(5)
})

// The columns are title, badge, country code, whether home was visited, and the expected count.
// The three home rows show that it takes both the country and a missing visit to get 1.
test.each<[string, TabBadge | undefined, string, boolean, number]>([
  ['unread messages', 'unreadMessages', 'SE', false, 5],
  ['the missing e-mail address', 'userIdentification', 'SE', false, 1],
  ['a home that is new', 'homeTabVisitedNotification', 'BR', false, 1],
  ['no home that has been visited', 'homeTabVisitedNotification', 'BR', true, 0],
  ['no home where it isn’t new', 'homeTabVisitedNotification', 'SE', false, 0],
  ['nothing on other tabs', undefined, 'BR', false, 0],
])('a tab counts %s', async (_, badge, countryCode, isVisited, count) => {
  await setLocalSetting('ann', 'home-tab-br-visited', isVisited)
  store.dispatch(organizationSuccess({countryCode} as never))
  const {result} = renderHook(() => useTabIconBadge(badge), {wrapper})
  await waitFor(() => expect(result.current).toBe(count))
})

test('a visited home loses its mark when the next messages are counted', async () => {
  await setLocalSetting('ann', 'home-tab-br-visited', false)
  store.dispatch(organizationSuccess({countryCode: 'BR'} as never))
  const {result} = renderHook(() => useTabIconBadge('homeTabVisitedNotification'), {wrapper})
  await waitFor(() => expect(result.current).toBe(1))
  // This write doesn't touch the store, so by itself it doesn't make the hook count again.
  await setLocalSetting('ann', 'home-tab-br-visited', true)
  // Going from 5 to 6 changes the unread entry that the hook selects, which runs its effect anew
  // and reads the setting just written.
  act(() => {
    setUnread(6)
  })
  await waitFor(() => expect(result.current).toBe(0))
})

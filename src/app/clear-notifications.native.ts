import {dismissAllNotificationsAsync, setBadgeCountAsync} from 'expo-notifications'

import {ignoreError} from '@/core/async/do-nothing'

/** Whoever has had the app open has seen what the notifications told. */
export const clearNotifications = () => {
  setBadgeCountAsync(0).catch(ignoreError)
  dismissAllNotificationsAsync().catch(ignoreError)
}

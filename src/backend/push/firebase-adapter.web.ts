import {initializeApp} from 'firebase/app'
// The messages need it, and find it only once it has run. Other modules run when they are first used (metro.config.js).
import 'firebase/installations'
import {deleteToken, getMessaging, getToken, isSupported, onMessage} from 'firebase/messaging'

import {assertNonNull} from '@/core/assert'
import {getPushProject} from '@/core/settings/environment'
import type {MessagingAdapter} from './adapter'
import {announceForegroundMessage} from './messages'

/** Gives nothing where the browser has no push: in private windows, without https, on older phones. */
export const createAdapter = async (): Promise<MessagingAdapter | undefined> => {
  if (!(await isSupported())) return
  const {vapidKey, ...configuration} = assertNonNull(getPushProject())
  const messaging = getMessaging(initializeApp(configuration))
  let hasToken = false

  return {
    async getPushToken() {
      const token = await getToken(messaging, {vapidKey})
      hasToken = Boolean(token)
      return token
    },
    async deletePushToken() {
      hasToken = false
      // Without the permission there never was a token.
      if (Notification.permission === 'granted') await deleteToken(messaging)
    },
    registerMessageHandlers() {
      onMessage(messaging, announceForegroundMessage)
    },
    // They are heard before anybody has signed in (hear-worker.web.ts).
    registerInteractionHandler() {},
    isAuthorized: async () => hasToken,
  }
}

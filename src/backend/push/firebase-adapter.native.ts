/*
 * Connects phones to Firebase's push messages through the shared adapter interface. The messaging
 * instance is made once and used by all the methods. What arrives goes on to the announcers as
 * events, while opened notifications go to the callback that the caller hands in.
 */
import {
  AuthorizationStatus,
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  requestPermission,
  setBackgroundMessageHandler,
} from '@react-native-firebase/messaging'
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import {PermissionsAndroid} from 'react-native'
import {isAndroid, isDevice, isIOS} from '@/core/device/platform'
import {logger} from '@/core/logger'
import type {MessagingAdapter} from './adapter'
import {announceBackgroundMessage, announceForegroundMessage} from './messages'

/**
 * Provisional is the quiet permission of iOS, with which a token is worth fetching, too.
 */
const isAllowed = (status: number) =>
  status === AuthorizationStatus.AUTHORIZED || status === AuthorizationStatus.PROVISIONAL

/** Only decides whether notifications are shown: messages to the app itself arrive anyway. */
const askAndroid = async () => {
  // A failed question is only logged, so the token is still fetched afterwards.
  try {
    const answer = await PermissionsAndroid.request('android.permission.POST_NOTIFICATIONS')
    logger.info(`messaging.registerPushToken: Android Permission for notifications: ${answer}`)
  } catch (error) {
    logger.error(`messaging.registerPushToken: Android Permission grant error ${error}`)
  }
}

export const createAdapter = async (): Promise<MessagingAdapter> => {
  const messaging = getMessaging()

  return {
    async getPushToken() {
      const status = await requestPermission(messaging, {badge: true, sound: true, alert: true})
      if (isAndroid) await askAndroid()
      return isAllowed(status) ? getToken(messaging) : undefined
    },
    deletePushToken: () => deleteToken(messaging),
    registerMessageHandlers() {
      // The library expects a promise from this handler, hence the async wrapper around an
      // announcer that returns nothing.
      setBackgroundMessageHandler(messaging, async message => announceBackgroundMessage(message))
      onMessage(messaging, announceForegroundMessage)
    },
    async registerInteractionHandler(onOpen) {
      onNotificationOpenedApp(messaging, ({data}) => onOpen(data ?? {}))
      // A press that started the app from nothing doesn't reach the listener above and must be
      // asked for. Missing data becomes an empty object, which names no addressee and so opens
      // nothing.
      const first = await getInitialNotification(messaging)
      if (first) onOpen(first.data ?? {})
    },
    // Simulators grant the permission but get no messages.
    isAuthorized: async () =>
      !(isIOS && !isDevice) && isAllowed(await requestPermission(messaging)),
  }
}

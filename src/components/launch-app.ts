import {timeout} from '@/core/async/timeout'
import {
  isMobileWeb,
  isMobileWebAndroid,
  isMobileWebiOS,
  isWebAndroid,
  isWebiOS,
} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {ANDROID_PLAYSTORE_APP_URL, IOS_APPSTORE_APP_URL} from '@/core/settings/product-settings'

const storePage =
  (isWebAndroid && ANDROID_PLAYSTORE_APP_URL) || (isWebiOS && IOS_APPSTORE_APP_URL) || undefined

const launchApp = () => {
  logger.info('attempting to launch the native app')
  if (isMobileWebAndroid || isMobileWebiOS) window.location.replace('zuvo://')
}

/** No browser tells whether the app has opened, so its page in the store follows in any case. */
export const goToStoreOrLaunchApp = async () => {
  launchApp()
  if (isMobileWeb) await timeout(1_000)
  if (storePage) window.location.replace(storePage)
}

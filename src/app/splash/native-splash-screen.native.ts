import {hideAsync, preventAutoHideAsync} from 'expo-splash-screen'

import {ignoreError} from '@/core/async/do-nothing'
import {logger} from '@/core/logger'

/** Keeps the phone's own splash screen up until it is hidden explicitly. */
export const preventSplashScreenHide = () => {
  try {
    preventAutoHideAsync().catch(ignoreError)
  } catch {
    logger.info("Splashscreen doesn't exist error.")
  }
}

export const hideNativeSplashScreen = () => hideAsync()

/*
 * Asks a small document on the net for the latest version, compares it with the installed one, and
 * opens the store that fits the platform.
 */
import {Linking} from 'react-native'
import {ignoreError} from '@/core/async/do-nothing'
import {timeout} from '@/core/async/timeout'
import {appVersion} from '@/core/device/app-version'
import {isIOS} from '@/core/device/platform'
import {
  ANDROID_PLAYSTORE_APP_URL,
  IOS_APPSTORE_APP_URL,
  ZUVO_LATEST_VERSION_URL_ANDROID,
  ZUVO_LATEST_VERSION_URL_IOS,
} from '@/core/settings/product-settings'
import {isOlderVersion} from './is-older-version'

// The start of the app waits for the answer.
const patience = 2_000

/**
 * A failed request or unreadable JSON rejects, and showUpdateReminder passes that on to its
 * caller.
 */
const readLatestVersion = async () => {
  const address = isIOS ? ZUVO_LATEST_VERSION_URL_IOS : ZUVO_LATEST_VERSION_URL_ANDROID
  const {version}: {version: string} = await (await fetch(address)).json()
  return version
}

/** Whether the store has a newer version: the document there reads `{"version": "1.2.3"}`. */
export const showUpdateReminder = async () => {
  // The race only stops the waiting: a slow request runs on, and its answer is dropped.
  const latest = await Promise.race([readLatestVersion(), timeout(patience)])
  return Boolean(latest) && isOlderVersion(appVersion, latest as string)
}

export const openStore = () => {
  Linking.openURL(isIOS ? IOS_APPSTORE_APP_URL : ANDROID_PLAYSTORE_APP_URL).catch(ignoreError)
}

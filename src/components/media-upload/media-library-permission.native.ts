/*
 * Checks and requests access to the photo library, and reduces every platform's answer to one
 * boolean. Android from API level 33 on is asked through React Native for images and videos
 * separately; everything else goes through expo-image-picker. Each answer is logged on its way to
 * the caller.
 */
import {
  getMediaLibraryPermissionsAsync,
  type MediaLibraryPermissionResponse,
  requestMediaLibraryPermissionsAsync,
} from 'expo-image-picker'
// biome-ignore lint/correctness/useReactNativePlatformComponents: asked on Android only
import {PermissionsAndroid, Platform} from 'react-native'

import {logger} from '@/core/logger'

const {READ_MEDIA_IMAGES, READ_MEDIA_VIDEO} = PermissionsAndroid.PERMISSIONS

/** Older Androids know one permission for all files, which the picture library asks for. */
const hasOwnPermissions = Platform.OS === 'android' && Platform.Version >= 33

const report = ({granted}: MediaLibraryPermissionResponse) => {
  logger.info(`Library permissions: ${granted}`)
  return granted
}

/**
 * Takes the question as a function, so that a rejected call is caught here too. An error counts as
 * a refusal, and callers need no handling of their own on this path.
 */
const reportOnAndroid = async (ask: () => Promise<boolean>) => {
  try {
    const granted = await ask()
    if (granted) logger.success('Android Permission granted for images and video')
    else logger.warn('Android Permission not granted for images and video')
    return granted
  } catch (error) {
    logger.warn(`Android Permission grant error for images and video: ${error}`)
    return false
  }
}

/** Whether the photos and videos may be read. Doesn't ask. */
export const hasMediaLibraryPermissions = async () =>
  hasOwnPermissions
    ? reportOnAndroid(
        async () =>
          (await PermissionsAndroid.check(READ_MEDIA_IMAGES)) &&
          (await PermissionsAndroid.check(READ_MEDIA_VIDEO)),
      )
    : report(await getMediaLibraryPermissionsAsync())

/**
 * May show the system's question, so check first with `hasMediaLibraryPermissions`.
 */
export const requestMediaLibraryPermissions = async () =>
  hasOwnPermissions
    ? reportOnAndroid(async () => {
        const answers = await PermissionsAndroid.requestMultiple([
          READ_MEDIA_IMAGES,
          READ_MEDIA_VIDEO,
        ])
        // Both must be granted: images alone still give false.
        return Object.values(answers).every(answer => answer === 'granted')
      })
    : report(await requestMediaLibraryPermissionsAsync())

import {
  launchImageLibraryAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker'
import {isAndroid} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {toMimeType} from '@/core/text/mime-type'
import {
  hasMediaLibraryPermissions,
  requestMediaLibraryPermissions,
} from './media-library-permission'
import {aspectRatios, type MediaWishes} from './picked-media'

/** Lets the person choose a photo or video and cut it; nothing when they choose none. */
export const launchMediaPicker = async ({onlyImages = false, aspectRatio}: MediaWishes = {}) => {
  if (!(await hasMediaLibraryPermissions()) && !(await requestMediaLibraryPermissions())) {
    // The phone's own picker hands over what is chosen all the same, and nothing else.
    logger.info('Missing Library permissions.')
  }
  try {
    const {assets} = await launchImageLibraryAsync({
      mediaTypes: onlyImages ? ['images'] : ['images', 'videos'],
      // iPhones can cut squares only, which would take the edges off a prescription.
      allowsEditing: isAndroid || aspectRatio === 'portrait',
      aspect: aspectRatio && aspectRatios[aspectRatio],
      // Most browsers don't show the pictures that iPhones take.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    })
    const asset = assets?.[0]
    if (!asset) return undefined
    const kind = asset.type === 'video' ? 'video' : 'image'
    const ending = asset.uri.split('.').pop()
    return {
      uri: asset.uri,
      type: asset.mimeType ?? toMimeType(`${kind}/${ending}`),
      name: `${kind}.${ending}`,
    }
  } catch (error) {
    logger.info(`Failed to attach file, error: ${error}`)
    throw error
  }
}

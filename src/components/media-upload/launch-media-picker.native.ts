import {launchImageLibraryAsync} from 'expo-image-picker'
import {logger} from '@/core/logger'
import {toMimeType} from '@/core/text/mime-type'
import {
  hasMediaLibraryPermissions,
  requestMediaLibraryPermissions,
} from './media-library-permission'
import {aspectRatios, type MediaWishes} from './picked-media'

/** Lets the person choose a photo or video and cut it; nothing when they choose none or refuse to show theirs. */
export const launchMediaPicker = async ({onlyImages = false, aspectRatio}: MediaWishes = {}) => {
  if (!(await hasMediaLibraryPermissions()) && !(await requestMediaLibraryPermissions())) {
    logger.info('Missing Library permissions.')
    return undefined
  }
  try {
    const {assets} = await launchImageLibraryAsync({
      mediaTypes: onlyImages ? ['images'] : ['images', 'videos'],
      allowsEditing: true,
      aspect: aspectRatio && aspectRatios[aspectRatio],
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

import {launchImageLibraryAsync} from 'expo-image-picker'

import {FILE_TYPE_IMAGE_PORTRAIT_ASPECT_RATIO} from '@/core/constants'

/** Lets the person choose a picture and its square, and gives the address; nothing when they choose none. */
export const pickPicture = async () => {
  const {assets} = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsEditing: true,
    aspect: FILE_TYPE_IMAGE_PORTRAIT_ASPECT_RATIO,
  })
  return assets?.[0]?.uri
}

/** What is uploaded of a picture that is known by its address. The platform reads it when it sends the form. */
export const createLocalFile = async (address: string) => ({
  uri: address,
  name: 'filename',
  type: address.endsWith('.png') ? 'image/png' : 'image/jpeg',
})

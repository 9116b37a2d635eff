import {launchMediaPicker} from './launch-media-picker'

/** Lets the person choose a picture and its square, and gives the address; nothing when they choose none. */
export const pickPicture = async () =>
  (await launchMediaPicker({onlyImages: true, aspect: 'square'}))?.uri

/** What is uploaded of a picture that is known by its address. The platform reads it when it sends the form. */
export const createLocalFile = async (address: string) => ({
  uri: address,
  name: 'filename',
  type: address.endsWith('.png') ? 'image/png' : 'image/jpeg',
})

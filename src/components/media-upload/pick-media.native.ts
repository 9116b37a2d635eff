import {File, Paths} from 'expo-file-system'

import {getFileMIMEType, toMediaType} from './file-facts'
import {launchMediaPicker} from './launch-media-picker'
import type {MediaWishes, PickedMedia} from './picked-media'

/** Lets the person choose and cut a picture, or a film where wished; nothing when they choose none. */
export const pickMedia = async (wishes: MediaWishes): Promise<PickedMedia | undefined> => {
  const picked = await launchMediaPicker(wishes)
  return picked && {uri: picked.uri, type: toMediaType(picked.type)}
}

/** The phone's own copy stays until it is deleted, or until the phone needs the room. */
export const keepLocalFile = async (_address: string) => {}
export const reopenLocalFile = async (address: string): Promise<string | undefined> => {
  // An update moves the app's folders on iPhones.
  const file = new File(Paths.cache, ...address.split('/').slice(-2))
  return file.exists ? file.uri : undefined
}

/** What is uploaded of a file that is known by its address. The platform reads it when it sends the form. */
export const createLocalFile = async (uri: string) => ({
  uri,
  name: 'filename',
  type: getFileMIMEType({uri}) ?? '',
})

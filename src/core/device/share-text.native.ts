import {Share} from 'react-native'

/** Offers the phone's ways to share. */
export const shareText = async (text: string) => {
  await Share.share({message: text})
  return false
}

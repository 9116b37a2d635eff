import {setStringAsync} from 'expo-clipboard'

export const writeToClipboard = async (text: string) => {
  await setStringAsync(text)
}

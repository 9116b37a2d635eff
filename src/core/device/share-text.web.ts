import {writeToClipboard} from './write-to-clipboard'

/** Copies the text, and says so. */
export const shareText = async (text: string) => {
  await writeToClipboard(text)
  return true
}

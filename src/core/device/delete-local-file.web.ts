import {ignoreError} from '@/core/async/do-nothing'
import {removeFile} from './kept-files'

/** A browser lends the file that was picked. Only a draft may have kept a copy. */
export const deleteLocalFile = async (address: string) => {
  await removeFile(address).catch(ignoreError)
}

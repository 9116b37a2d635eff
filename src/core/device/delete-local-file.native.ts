import {File} from 'expo-file-system'

import {logger} from '@/core/logger'

/** Removes the app's own copy of a file that was picked on this phone. Never fails. */
export const deleteLocalFile = async (address: string) => {
  try {
    new File(address).delete()
  } catch (error) {
    logger.warn(`Could not delete local file.:  ${error}`)
  }
}

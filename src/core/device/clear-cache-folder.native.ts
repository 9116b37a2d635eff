import {Directory, Paths} from 'expo-file-system'

import {logger} from '@/core/logger'

export const clearCacheFolder = async (name: string) => {
  if (!name) return
  try {
    const folder = new Directory(Paths.cache, name)
    logger.info(`Deleting folder: ${folder.uri}`)
    if (folder.exists) folder.delete()
  } catch (error) {
    logger.warn(`Could not delete local cache folder:  ${error}`)
  }
}

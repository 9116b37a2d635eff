import {clearCacheFolder} from './clear-cache-folder'

/** The copies that the phone's pickers have made of photos, films and PDF files. */
export const removeAllFiles = async (_login?: string | null) => {
  await Promise.all(['ImagePicker', 'DocumentPicker'].map(clearCacheFolder))
}

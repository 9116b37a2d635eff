import {getDocumentAsync} from 'expo-document-picker'

import {launchMediaPicker} from '@/components/media-upload/launch-media-picker'
import {logger} from '@/core/logger'
import {FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'
import type {AttachmentPickerType} from './attachment-picker-type'

const launchDocumentPicker = async () => {
  const type = 'application/pdf'
  try {
    const {assets} = await getDocumentAsync({type})
    const document = assets?.[0]
    return document && {uri: document.uri, type, name: document.name}
  } catch (error) {
    logger.info(`Failed to attach document, error: ${error}`)
    throw error
  }
}

/**
 * Lets the person choose a photo, a video or a PDF file; nothing when they choose none. The file that it gives is a
 * copy of the app's own: `deleteLocalFile` removes it when it isn't needed any more.
 */
export const pickAttachment = (pickerType: AttachmentPickerType) =>
  pickerType === FILE_PICKER_TYPE_MEDIA ? launchMediaPicker() : launchDocumentPicker()

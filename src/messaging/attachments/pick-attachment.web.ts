import {launchBrowserPicker} from '@/components/media-upload/launch-browser-picker'
import type {AttachmentPickerType} from './attachment-picker-type'

/** Lets the person choose a photo, a video or a PDF file; nothing when they choose none. */
export const pickAttachment = (pickerType: AttachmentPickerType) => launchBrowserPicker(pickerType)

/*
 * The choices a picker accepts: media or a document.
 */
import type {FILE_PICKER_TYPE_DOCUMENT, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'

export type AttachmentPickerType = typeof FILE_PICKER_TYPE_MEDIA | typeof FILE_PICKER_TYPE_DOCUMENT

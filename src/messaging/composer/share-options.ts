import type {ComponentType} from 'react'

import {FILE_PICKER_TYPE_DOCUMENT, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'
import type {AttachmentPickerType} from '@/messaging/attachments/attachment-picker-type'

/** One line of the paperclip's menu: it picks a file, or opens a sheet of its own. */
export type ShareOption = {label: string} & (
  | {pickerType: AttachmentPickerType}
  | {Sheet: ComponentType<{onClose: () => void}>}
)

const photo = {label: 'MESSAGES_SHARE_OPTION_ALBUM', pickerType: FILE_PICKER_TYPE_MEDIA} as const
const pdf = {label: 'MESSAGES_SHARE_OPTION_PDF', pickerType: FILE_PICKER_TYPE_DOCUMENT} as const

export const shareOptions: ShareOption[] = [photo, pdf]

/**
 * For a patient. To add something else to share, write its sheet and name it here. The order: template, form, care
 * plan, PDF, photo, library post, scheduled message.
 */
export const patientShareOptions: ShareOption[] = [pdf, photo]

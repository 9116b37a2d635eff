import type {ComponentType} from 'react'

import type {SheetProps} from '@/components/composer/sheet-props'
import {lazyPart} from '@/components/loading/lazy-part'
import {FILE_PICKER_TYPE_DOCUMENT, FILE_PICKER_TYPE_MEDIA} from '@/core/settings/constants'
import type {TextKey} from '@/core/translate'
import type {AttachmentPickerType} from '@/messaging/attachments/attachment-picker-type'
import {FailedSheet} from './FailedSheet'

/** One line of the share menu: it picks a file, or opens a sheet of its own. */
export type ShareOption = {label: TextKey} & (
  | {pickerType: AttachmentPickerType}
  | {Sheet: ComponentType<SheetProps>}
)

const photo = {label: 'MESSAGES_SHARE_OPTION_ALBUM', pickerType: FILE_PICKER_TYPE_MEDIA} as const
const pdf = {label: 'MESSAGES_SHARE_OPTION_PDF', pickerType: FILE_PICKER_TYPE_DOCUMENT} as const

export const shareOptions: ShareOption[] = [photo, pdf]

const sheet = (label: TextKey, load: () => Promise<ComponentType<SheetProps>>) => ({
  label,
  Sheet: lazyPart(load, FailedSheet),
})

/** For a patient. Each feature draws its own sheet, which also sends what is chosen there. */
export const patientShareOptions: ShareOption[] = [
  sheet(
    'MESSAGES_SHARE_OPTION_SHARE_TEMPLATE',
    async () => (await import('@/care/ShareTemplate')).ShareTemplate,
  ),
  sheet(
    'MESSAGES_SHARE_OPTION_SHARE_FORM',
    async () => (await import('@/care/ShareForm')).ShareForm,
  ),
  sheet(
    'MESSAGES_SHARE_OPTION_START_CARE_PLAN',
    async () => (await import('@/care/StartCarePlan')).StartCarePlan,
  ),
  pdf,
  photo,
  sheet(
    'MESSAGES_SHARE_OPTION_SHARE_ARTICLE',
    async () => (await import('@/library/ShareArticle')).ShareArticle,
  ),
  sheet(
    'MESSAGES_SHARE_OPTION_SCHEDULE_MESSAGE',
    async () => (await import('@/care/scheduled-messages/ScheduleMessage')).ScheduleMessage,
  ),
]

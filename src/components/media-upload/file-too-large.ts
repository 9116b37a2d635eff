/*
 * Holds the size limit for chosen files, with two ways to tell of it: a system message that names
 * the limit in readable units, and a ready banner.
 */
import type {Banner} from '@/components/overlays/Banners'
import {FILE_PICKER_MAX_SIZE} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_FILE_PICKER_MAX_SIZE_ERROR} from '@/core/settings/system-message-keys'
import {showSystemMessage} from '@/state/system-message'
import {formatBytes} from './file-facts'

/**
 * A file of exactly the limit passes, and so does an unknown size.
 */
export const isTooLarge = (size = 0) => size > FILE_PICKER_MAX_SIZE

export const tellTooLarge = () =>
  showSystemMessage(SYSTEM_MESSAGE_FILE_PICKER_MAX_SIZE_ERROR, {
    maxFileSize: formatBytes(FILE_PICKER_MAX_SIZE),
  })

export const tooLargeBanner: Banner = {
  messageKey: SYSTEM_MESSAGE_FILE_PICKER_MAX_SIZE_ERROR,
  text: 'FILE_PICKER_MAX_SIZE_ERROR',
  look: 'error',
  dissolveAfter: 2_000,
  dismissable: true,
}

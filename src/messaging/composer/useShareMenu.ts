import {type ComponentType, useState} from 'react'
import {withOrganizationInvariant} from '@/backend/guards/invariants'
import type {FileToUpload} from '@/backend/messaging/chat-messages'
import type {SheetProps} from '@/components/composer/sheet-props'
import {useActionSheet} from '@/components/overlays/useActionSheet'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {deleteLocalFile} from '@/core/device/delete-local-file'
import {logger} from '@/core/logger'
import {FILE_PICKER_TYPE_DOCUMENT} from '@/core/settings/constants'
import {type TextKey, useTranslate} from '@/core/translate'
import type {AttachmentPickerType} from '@/messaging/attachments/attachment-picker-type'
import {pickAttachment} from '@/messaging/attachments/pick-attachment'
import {type ShareOption, shareOptions} from './share-options'

export interface ShareMenuProps {
  options?: ShareOption[]
  sendFile: (file: FileToUpload) => void
  /** The text of the button that allows a PDF file to be sent. Without one nobody is asked. */
  pdfConsent?: TextKey
}

export function useShareMenu({options = shareOptions, sendFile, pdfConsent}: ShareMenuProps) {
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const showActionSheet = useActionSheet()
  const [sheet, setSheet] = useState<{Sheet: ComponentType<SheetProps>}>()

  const askForConsent = (file: FileToUpload, confirmText: TextKey) =>
    askConsent({
      title: translate('FILE_UPLOAD_CONSENT_TITLE'),
      message: translate('FILE_UPLOAD_CONSENT_MESSAGE_ALERT', {filename: file.name}),
      confirmText: translate(confirmText),
      onConfirm: () => sendFile(file),
      onCancel: () => 'uri' in file && deleteLocalFile(file.uri),
    })

  // What is picked goes to the conversation that was open when the picking began: `sendFile` is that drawing's own. When a
  // notification has opened another clinic's meanwhile, nobody could tell which of the two gets it.
  const pickAndSend = async (pickerType: AttachmentPickerType) => {
    try {
      const file = await withOrganizationInvariant(pickAttachment(pickerType))
      if (!file) return
      if (pickerType === FILE_PICKER_TYPE_DOCUMENT && pdfConsent) askForConsent(file, pdfConsent)
      else sendFile(file)
    } catch (error) {
      logger.info(`Failed to pick ${pickerType}, error: ${error}`)
    }
  }

  /** One that still leaves goes first: it may have words for the new one, and would close it. */
  const openSheet = (Sheet: ComponentType<SheetProps>) => {
    setSheet(undefined)
    setTimeout(() => setSheet({Sheet}))
  }

  const openMenu = () => {
    const labels = [
      ...options.map(({label}) => translate(label)),
      translate('MESSAGES_SHARE_OPTION_CANCEL'),
    ]
    showActionSheet({options: labels}, index => {
      const chosen = options[index]
      if (!chosen) return
      if ('Sheet' in chosen) openSheet(chosen.Sheet)
      else pickAndSend(chosen.pickerType)
    })
  }

  return {openMenu, sheet, closeSheet: () => setSheet(undefined)}
}

import {SystemMessage} from '@/components/overlays/SystemMessage'
import {SYSTEM_MESSAGE_FILE_OPEN_ERROR} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'

/** The banner of a conversation whose file couldn't be opened. */
export function FileOpenError() {
  const translate = useTranslate()
  return (
    <SystemMessage
      messageKey={SYSTEM_MESSAGE_FILE_OPEN_ERROR}
      message={translate('SYSTEM_MESSAGE_FILE_OPEN_ERROR', {type: 'PDF'})}
      error
    />
  )
}

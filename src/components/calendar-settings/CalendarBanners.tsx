import {SystemMessage} from '@/components/overlays/SystemMessage'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'

/** Say that the hours could not be loaded or saved. */
export function CalendarBanners() {
  const translate = useTranslate()
  return (
    <>
      <SystemMessage
        error
        messageKey={SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR}
        message={translate('CALENDAR_SETTINGS_SAVE_ERROR')}
      />
      <SystemMessage
        error
        messageKey={SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR}
        message={translate('CALENDAR_SETTINGS_LOAD_ERROR')}
      />
    </>
  )
}

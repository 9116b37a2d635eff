import {type Banner, Banners} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
} from '@/core/settings/system-message-keys'

const banners: Banner[] = [
  {
    messageKey: SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
    text: 'CALENDAR_SETTINGS_SAVE_ERROR',
    look: 'error',
  },
  {
    messageKey: SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
    text: 'CALENDAR_SETTINGS_LOAD_ERROR',
    look: 'error',
  },
]

/** Say that the hours could not be loaded or saved. */
export const CalendarBanners = () => <Banners items={banners} />

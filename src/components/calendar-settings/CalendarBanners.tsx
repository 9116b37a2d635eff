/*
 * Renders the two error messages of the calendar settings, for a failed save and a failed load,
 * through the shared banner list.
 */
import {type Banner, Banners, errorBanner} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR,
  SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR,
} from '@/core/settings/system-message-keys'

/**
 * Built once for the module, so each render hands over the same array.
 */
const banners: Banner[] = [
  errorBanner(SYSTEM_MESSAGE_CALENDAR_SETTINGS_SAVE_ERROR, 'CALENDAR_SETTINGS_SAVE_ERROR'),
  errorBanner(SYSTEM_MESSAGE_CALENDAR_SETTINGS_LOAD_ERROR, 'CALENDAR_SETTINGS_LOAD_ERROR'),
]

/** Say that the hours could not be loaded or saved. */
export const CalendarBanners = () => <Banners items={banners} />

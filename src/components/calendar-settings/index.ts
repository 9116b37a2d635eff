export {BookingHours} from './BookingHours'
export {CalendarBanners} from './CalendarBanners'
export {useCalendarSettingsControls} from './useCalendarSettingsControls'

export {BookingHours} from './BookingHours'
export {CalendarBanners, CalendarUpdatedBanner} from './CalendarBanners'
export {useCalendarSettingsControls} from './useCalendarSettingsControls'

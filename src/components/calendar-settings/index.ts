export {TimeRange} from './TimeRange'
export {useCalendarSettingsControls} from './useCalendarSettingsControls'
export {WeekdayPicker} from './WeekdayPicker'

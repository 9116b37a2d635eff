export {CalendarSettings} from './CalendarSettings'

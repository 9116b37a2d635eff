export {ScheduleMessageDetails} from './later-message/ScheduleMessageDetails'

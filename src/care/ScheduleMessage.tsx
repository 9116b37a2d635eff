export {ScheduleMessage} from './later-message/ScheduleMessage'

export {ScheduledMeetings} from './ScheduledMeetings'

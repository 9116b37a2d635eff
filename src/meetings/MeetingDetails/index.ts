export {MeetingDetails} from './MeetingDetails'

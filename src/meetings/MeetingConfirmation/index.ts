export {MeetingConfirmation} from './MeetingConfirmation'

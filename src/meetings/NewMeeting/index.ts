export {NewMeeting} from './NewMeeting'

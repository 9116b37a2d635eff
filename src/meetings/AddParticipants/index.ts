export {AddParticipants} from './AddParticipants'

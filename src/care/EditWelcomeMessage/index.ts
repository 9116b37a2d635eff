export {EditWelcomeMessage} from './EditWelcomeMessage'

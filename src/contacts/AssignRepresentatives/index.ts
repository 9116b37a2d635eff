export {AssignRepresentatives} from './AssignRepresentatives'

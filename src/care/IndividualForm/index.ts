export {IndividualForm} from './IndividualForm'

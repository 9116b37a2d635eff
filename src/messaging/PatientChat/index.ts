export {PatientChat} from './PatientChat'

export {PatientRequester} from './PatientRequester'

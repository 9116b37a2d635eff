export {PatientInfo} from './PatientInfo'

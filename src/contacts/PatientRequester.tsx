export {ComingScreen as PatientRequester} from '@/components/ComingScreen'

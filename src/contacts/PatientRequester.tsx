export {ComingScreen as PatientRequester} from '@/components/loading/ComingScreen'

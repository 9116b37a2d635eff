export {ComingScreen as PatientInfo} from '@/components/loading/ComingScreen'

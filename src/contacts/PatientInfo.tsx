export {ComingScreen as PatientInfo} from '@/components/ComingScreen'

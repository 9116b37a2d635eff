export {ComingScreen as PatientChat} from '@/components/ComingScreen'

export {ComingScreen as ClinicPageStack} from '@/components/ComingScreen'

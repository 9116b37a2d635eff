export {ComingScreen as ClinicPageStack} from '@/components/loading/ComingScreen'

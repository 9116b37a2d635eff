export {ComingScreen as AddIndividualPhone} from '@/components/ComingScreen'

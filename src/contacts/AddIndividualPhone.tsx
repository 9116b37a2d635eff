export {ComingScreen as AddIndividualPhone} from '@/components/loading/ComingScreen'

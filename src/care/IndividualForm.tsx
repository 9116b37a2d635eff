export {ComingScreen as IndividualForm} from '@/components/loading/ComingScreen'

export {ComingScreen as IndividualForm} from '@/components/ComingScreen'

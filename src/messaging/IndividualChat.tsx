export {ComingScreen as IndividualChat} from '@/components/ComingScreen'

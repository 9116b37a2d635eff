export {ComingScreen as HomeTab} from '@/components/loading/ComingScreen'

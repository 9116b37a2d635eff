export {ComingScreen as HomeTab} from '@/components/ComingScreen'

export {ComingScreen as ZuvoSupportMessages} from '@/components/loading/ComingScreen'

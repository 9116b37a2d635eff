export {ComingScreen as ZuvoSupportMessages} from '@/components/ComingScreen'

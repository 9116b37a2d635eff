export {ComingScreen as CallView} from '@/components/ComingScreen'

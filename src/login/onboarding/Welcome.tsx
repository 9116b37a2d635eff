export {ComingScreen as Welcome} from '@/components/ComingScreen'

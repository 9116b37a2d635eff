export {ComingScreen as MobileWebBlock} from '@/components/ComingScreen'

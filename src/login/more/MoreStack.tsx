export {ComingScreen as MoreStack} from '@/components/ComingScreen'

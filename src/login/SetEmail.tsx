export {ComingScreen as SetEmail} from '@/components/ComingScreen'

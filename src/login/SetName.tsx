export {ComingScreen as SetName} from '@/components/ComingScreen'

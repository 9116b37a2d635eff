export {ComingScreen as TaskEdit} from '@/components/loading/ComingScreen'

export {ComingScreen as TaskEdit} from '@/components/ComingScreen'

export {ComingScreen as TaskCreate} from '@/components/ComingScreen'

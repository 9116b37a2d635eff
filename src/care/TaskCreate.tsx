export {ComingScreen as TaskCreate} from '@/components/loading/ComingScreen'

export {ComingScreen as TaskList} from '@/components/loading/ComingScreen'

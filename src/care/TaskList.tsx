export {ComingScreen as TaskList} from '@/components/ComingScreen'

export {ComingScreen as SelectRole} from '@/components/ComingScreen'

export {ComingScreen as FillDetails} from '@/components/ComingScreen'

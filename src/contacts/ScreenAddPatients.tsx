export {ComingScreen as ScreenAddPatients} from '@/components/loading/ComingScreen'

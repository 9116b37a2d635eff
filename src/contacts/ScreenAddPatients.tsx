export {ComingScreen as ScreenAddPatients} from '@/components/ComingScreen'

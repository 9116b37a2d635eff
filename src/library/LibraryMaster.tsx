export {ComingScreen as LibraryMaster} from '@/components/ComingScreen'

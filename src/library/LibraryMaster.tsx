export {ComingScreen as LibraryMaster} from '@/components/loading/ComingScreen'

export {ComingScreen as LibraryTab} from '@/components/loading/ComingScreen'

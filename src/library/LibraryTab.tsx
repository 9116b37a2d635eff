export {ComingScreen as LibraryTab} from '@/components/ComingScreen'

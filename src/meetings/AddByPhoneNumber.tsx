export {ComingScreen as AddByPhoneNumber} from '@/components/loading/ComingScreen'

export {ComingScreen as AddByPhoneNumber} from '@/components/ComingScreen'

export {ComingScreen as EnterPhoneNumber} from '@/components/ComingScreen'

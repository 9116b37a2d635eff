export {ComingScreen as EnterPasscode} from '@/components/ComingScreen'

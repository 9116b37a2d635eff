export {ComingScreen as RepeatPasscode} from '@/components/ComingScreen'

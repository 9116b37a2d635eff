export {ComingScreen as CreatePasscode} from '@/components/ComingScreen'

export {ComingScreen as EnterOneTimePassword} from '@/components/ComingScreen'

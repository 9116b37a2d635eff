export {ComingScreen as ColleaguesChat} from '@/components/ComingScreen'

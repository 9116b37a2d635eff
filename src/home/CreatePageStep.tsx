export {ComingScreen as CreatePageStep} from '@/components/loading/ComingScreen'

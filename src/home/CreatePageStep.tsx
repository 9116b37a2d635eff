export {ComingScreen as CreatePageStep} from '@/components/ComingScreen'

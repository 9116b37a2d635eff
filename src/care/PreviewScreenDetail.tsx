export {ComingScreen as PreviewScreenDetail} from '@/components/ComingScreen'

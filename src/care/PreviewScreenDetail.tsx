export {ComingScreen as PreviewScreenDetail} from '@/components/loading/ComingScreen'

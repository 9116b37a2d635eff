export {ComingScreen as ScreenPreviewWebView} from '@/components/loading/ComingScreen'

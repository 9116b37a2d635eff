export {ComingScreen as ScreenPreviewWebView} from '@/components/ComingScreen'

export {ComingScreen as AddArticleStack} from '@/components/loading/ComingScreen'

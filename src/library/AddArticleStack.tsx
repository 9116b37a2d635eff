export {ComingScreen as AddArticleStack} from '@/components/ComingScreen'

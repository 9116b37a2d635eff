export {ComingScreen as ArticleDetail} from '@/components/loading/ComingScreen'

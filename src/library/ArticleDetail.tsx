export {ComingScreen as ArticleDetail} from '@/components/ComingScreen'

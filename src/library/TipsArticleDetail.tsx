export {ComingScreen as TipsArticleDetail} from '@/components/loading/ComingScreen'

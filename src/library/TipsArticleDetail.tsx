export {ComingScreen as TipsArticleDetail} from '@/components/ComingScreen'

export {ComingPart as ShareArticle} from '@/components/loading/ComingPart'

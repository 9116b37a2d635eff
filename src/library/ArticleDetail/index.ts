export {ArticleDetail} from './ArticleDetail'

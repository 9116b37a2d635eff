export {AddArticleStack} from './AddArticleStack'

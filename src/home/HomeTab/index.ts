export {HomeTab} from './HomeTab'

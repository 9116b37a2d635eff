export {CallRatingModal} from './CallRatingModal'

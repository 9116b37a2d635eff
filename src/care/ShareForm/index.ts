export {ShareForm} from './ShareForm'

export {ShareTemplate} from './ShareTemplate'

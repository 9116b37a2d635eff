export {TaskEdit} from './TaskEdit'

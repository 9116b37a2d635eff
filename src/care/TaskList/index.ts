export {TaskList} from './TaskList'

export {AddByPhoneNumber} from './AddByPhoneNumber'

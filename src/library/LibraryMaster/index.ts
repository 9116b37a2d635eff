export {LibraryMaster} from './LibraryMaster'

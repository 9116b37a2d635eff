export {LibraryMaster as LibraryTab} from './LibraryMaster'

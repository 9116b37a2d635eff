export {ContactsView} from './ContactsView'

export {ComingScreen as ContactsView} from '@/components/ComingScreen'

export {ComingScreen as EditWelcomeMessage} from '@/components/ComingScreen'

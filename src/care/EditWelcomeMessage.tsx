export {ComingScreen as EditWelcomeMessage} from '@/components/loading/ComingScreen'
